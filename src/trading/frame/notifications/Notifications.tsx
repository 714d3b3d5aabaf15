/*
 * Shows the inbox screen: a header, the message list and two sheets, of which at most one is
 * visible. `Notifications` holds the filter, the open sheet and the pending flag, while the
 * messages come from `useOptimoveInbox`. A bulk action goes from a sheet through `runBulkAction`
 * to the inbox, which updates the list, and its boolean result travels back to the sheet, which
 * closes and reports a failure. Opening a single message doesn't set the pending flag.
 */
import { FlashList } from '@shopify/flash-list';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  Button,
  ButtonSize,
  ButtonType,
  ContentBehindOverlay,
  GridBasis,
  IconName,
  Spinner,
  tabOrderListProps,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  ToastSeverity,
  useContentColumnInset,
  useLocale,
  useTheme,
} from '~/design-system';
import { useLoader } from '../../data/loader/loaders';
import { useSafeArea } from '../../screen-kit/device/useSafeArea';
import { useCloseScreen } from '../../screen-kit/navigation/removeRoute';
import { useGlobalToasts } from '../../screen-kit/toasts/GlobalToastsProvider';
import { useGoBackOnEscape } from '../navigation/useGoBackOnEscape';
import { NotificationCard } from './NotificationCard';
import { NotificationInboxDeleteConfirmSheet } from './NotificationInboxDeleteConfirmSheet';
import { NotificationInboxOptionsSheet } from './NotificationInboxOptionsSheet';
import { parseNotificationInAppData } from './parseNotificationInAppData';
import { useOptimoveInbox } from './useOptimoveInbox';

type Sheet = 'options' | 'deletion';

/** Inbox for marketing messages. */
export function Notifications() {
  const { backgroundPrimary } = useTheme().colors;
  const inbox = useOptimoveInbox();
  const [onlyShowNew, setOnlyShowNew] = useState(false);
  // One value for both sheets, so choosing to delete replaces the options with the confirmation in
  // one update. Undefined means that no sheet is open.
  const [sheet, setSheet] = useState<Sheet>();
  const [isBulkActionPending, setIsBulkActionPending] = useState(false);
  useLoader(isBulkActionPending);
  useGoBackOnEscape();
  const showActionFailed = useActionFailedToast();

  const closeSheet = () => setSheet(undefined);
  // Keeps the sheets disabled for as long as `run` takes. `run` must not reject, since the flag is
  // reset only after it resolves; the functions of the inbox meet this by resolving to false on
  // failure.
  const runBulkAction = async (run: () => Promise<boolean>) => {
    setIsBulkActionPending(true);
    const isSuccessful = await run();
    setIsBulkActionPending(false);
    return isSuccessful;
  };
  const bulkActionProps = { isBulkActionPending, onShowActionFailed: showActionFailed };

  // Both `onClose` callbacks ignore presses during a bulk action. The deletion covers the
  // `inbox.items` of the render in which it was confirmed, so messages that arrive later are kept.
  return (
    <View style={[styles.screen, { backgroundColor: backgroundPrimary }]}>
      <ContentBehindOverlay isCovered={sheet !== undefined}>
        <NotificationsHeader onOptionsPress={() => setSheet('options')} />
        <InboxMessages inbox={inbox} onlyShowNew={onlyShowNew} />
      </ContentBehindOverlay>
      <NotificationInboxOptionsSheet
        {...bulkActionProps}
        visible={sheet === 'options'}
        onClose={() => !isBulkActionPending && closeSheet()}
        onlyShowNew={onlyShowNew}
        onOnlyShowNewChange={setOnlyShowNew}
        hasMessages={inbox.items.length > 0}
        onMarkAllAsRead={() => runBulkAction(inbox.markAllAsRead)}
        onDeleteAllPress={() => setSheet('deletion')}
      />
      <NotificationInboxDeleteConfirmSheet
        {...bulkActionProps}
        visible={sheet === 'deletion'}
        onClose={() => !isBulkActionPending && closeSheet()}
        onDeleteAll={() => runBulkAction(() => inbox.deleteAllMessages(inbox.items))}
        onDeleteSuccess={closeSheet}
      />
    </View>
  );
}

/**
 * Returns a function that shows an error toast in the next frame, after the sheet with the failed action has closed.
 */
function useActionFailedToast() {
  const { lang } = useLocale();
  const showToast = useGlobalToasts();
  const { bottom } = useSafeArea();
  return () => {
    // The margins are in grid units, so the safe area is divided by `GridBasis`. An inset of three
    // times `GridBasis` gives a bottom margin of 2 + 3 = 5.
    requestAnimationFrame(() =>
      showToast(lang('notifications_action_failed'), {
        severity: ToastSeverity.Error,
        margin: [1, 2, 2 + bottom / GridBasis, 2],
      }),
    );
  };
}

function NotificationsHeader({ onOptionsPress }: { onOptionsPress: () => void }) {
  const { lang } = useLocale();
  const { borderPrimary } = useTheme().colors;
  const paddingTop = useSafeArea().top + GridBasis;
  // The column inset is also applied to the list, so the header and the cards move together when
  // it changes.
  const paddingHorizontal = 2 * GridBasis + useContentColumnInset();
  const closeScreen = useCloseScreen();
  const action = { type: ButtonType.Transparent, size: ButtonSize.Medium, fit: true };
  return (
    <View style={[styles.header, { paddingTop, paddingHorizontal, borderBottomColor: borderPrimary }]}>
      <Text
        role="heading"
        aria-level={1}
        size={TextSize.size20}
        weight={TextWeight.Bold}
        numberOfLines={1}
        style={styles.title}
      >
        {lang('menu_notifications')}
      </Text>
      <Button {...action} icon={IconName.Menu3} aria-label={lang('more')} onPress={onOptionsPress} />
      <Button {...action} icon={IconName.Close} aria-label={lang('close')} onPress={closeScreen} />
    </View>
  );
}

type InboxMessagesProps = { inbox: ReturnType<typeof useOptimoveInbox>; onlyShowNew: boolean };

/**
 * Loaded messages take precedence: they stay visible during a refetch and even after it fails. The
 * spinner and the error are only for an empty inbox.
 */
function InboxMessages({ inbox: { items, loading, error, refetch, presentMessage }, onlyShowNew }: InboxMessagesProps) {
  const { lang } = useLocale();
  const { bottom } = useSafeArea();
  const inset = useContentColumnInset();
  if (items.length === 0 && loading) return <Spinner />;
  // `error` is null while a fetch is running, so pressing the button brings back the spinner until
  // the outcome is known.
  if (items.length === 0 && error) {
    return (
      <InboxPlaceholder text={lang('news_load_failed_subtitle')}>
        <Button title={lang('news_load_failed_try_again')} size={ButtonSize.Medium} fit onPress={refetch} />
      </InboxPlaceholder>
    );
  }
  // The filter is applied only here. With six messages, three of them read, it shows three; if all
  // are read, the list is empty and the placeholder says that nothing is unread.
  return (
    <View {...tabOrderListProps} style={styles.list}>
      <FlashList
        data={onlyShowNew ? items.filter(({ isRead }) => !isRead) : items}
        keyExtractor={({ id }) => String(id)}
        // Without this, new messages would be added above the visible area.
        maintainVisibleContentPosition={{ disabled: true }}
        contentContainerStyle={{ paddingHorizontal: inset, paddingBottom: bottom + GridBasis }}
        ListEmptyComponent={
          <InboxPlaceholder text={lang(onlyShowNew ? 'notifications_no_unread' : 'no_notifications')} />
        }
        renderItem={({ item }) => {
          // Pressing the card and pressing its action do the same. A message that was presented
          // successfully is marked as read, so it leaves the list if the filter is on.
          const present = () => void presentMessage(item);
          // The label is undefined if it is missing, blank or not a string, and the card then gets
          // no action handler.
          const { actionLabel } = parseNotificationInAppData(item.data);
          return (
            <NotificationCard item={item} onPressRow={present} onPressAction={actionLabel ? present : undefined} />
          );
        }}
      />
    </View>
  );
}

const InboxPlaceholder = ({ text, children }: { text: string; children?: ReactNode }) => (
  <View style={styles.placeholder}>
    <Text size={TextSize.size14} variant={TextVariant.Secondary} align={TextAlign.Center}>
      {text}
    </Text>
    {children && <View>{children}</View>}
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', paddingBottom: GridBasis, borderBottomWidth: 1 },
  title: { flex: 1 },
  list: { flex: 1 },
  placeholder: {
    minHeight: 120,
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2 * GridBasis,
    padding: 2 * GridBasis,
  },
});
