/*
 * Renders the inbox menu: a cancel button, the filter for new messages, two bulk actions and a
 * link to the settings. The filter and the pending state live in the parent and come in as props,
 * so this component holds no state of its own. Marking all as read closes the sheet once the
 * request has ended, whereas deleting is only handed to the parent, which asks for confirmation
 * first.
 */
import { memo, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import {
  Divider,
  GridBasis,
  Icon,
  IconName,
  Switch,
  Text,
  TextSize,
  TextVariant,
  useLocale,
  useTheme,
} from '~/design-system';
import { openUrl } from '~/platform/opener';
import { useEnvironment } from '../../data/environment/useEnvironment';
import { useLinkErrorToast } from '../../screen-kit/useLinkErrorToast';

/** Padding below the content, in grid units. */
export const NOTIFICATION_INBOX_OPTIONS_BOTTOM_PADDING = 4;

export type InboxOptionsProps = {
  onModalClose: () => void;
  onlyShowNew: boolean;
  onOnlyShowNewChange: (value: boolean) => void;
  /** Resolves to whether the request succeeded. */
  onMarkAllAsRead: () => Promise<boolean>;
  /**
   * Only reports the press. Nothing is deleted until the user has confirmed.
   */
  onDeleteAllPress: () => void;
  /**
   * Counts read messages too, so the bulk actions stay enabled when the filter leaves the list
   * empty.
   */
  hasMessages: boolean;
  /** Whether messages are being changed or deleted. Disables the whole sheet. */
  isBulkActionPending: boolean;
  onShowActionFailed: () => void;
};

export const NotificationInboxOptionsDrawerContent = memo(function NotificationInboxOptionsDrawerContent({
  onModalClose,
  onlyShowNew,
  onOnlyShowNewChange,
  onMarkAllAsRead,
  onDeleteAllPress,
  hasMessages,
  isBulkActionPending,
  onShowActionFailed,
}: InboxOptionsProps) {
  const { lang } = useLocale();
  const { interactiveError } = useTheme().colors;
  const { hub } = useEnvironment();
  const withErrorToast = useLinkErrorToast();
  // Closes the sheet whatever the result is, and before reporting a failure, because the toast is
  // meant to appear once the sheet is gone. `onMarkAllAsRead` must resolve to false on failure
  // instead of rejecting, or neither step would run.
  const markAllAsRead = async () => {
    const isSuccessful = await onMarkAllAsRead();
    onModalClose();
    if (!isSuccessful) onShowActionFailed();
  };
  // Doesn't wait for the link to open: the sheet closes at once, and `withErrorToast` receives the
  // promise to deal with a failure.
  const openSettings = () => {
    void withErrorToast(openUrl(hub.uri + hub.accounts));
    onModalClose();
  };
  // An empty inbox disables only the two bulk actions. The filter, the settings and the cancel
  // button depend on the pending state alone.
  const areActionsDisabled = isBulkActionPending || !hasMessages;
  return (
    <View style={styles.content}>
      <View style={styles.header}>
        <Pressable
          role="button"
          disabled={isBulkActionPending}
          aria-disabled={isBulkActionPending}
          onPress={onModalClose}
          style={styles.cancel}
        >
          <Text size={TextSize.size14} variant={TextVariant.Tertiary}>
            {lang('cancel')}
          </Text>
        </Pressable>
      </View>
      <Divider />
      <View style={styles.row}>
        <Icon name={IconName.Show} />
        <Text size={TextSize.size14} style={styles.label}>
          {lang('notifications_only_show_new')}
        </Text>
        <Switch
          aria-label={lang('notifications_only_show_new')}
          value={onlyShowNew}
          disabled={isBulkActionPending}
          onChange={onOnlyShowNewChange}
        />
      </View>
      <ActionRow disabled={areActionsDisabled} onPress={() => void markAllAsRead()}>
        <Icon name={IconName.Checkmark} />
        <Text size={TextSize.size14} style={styles.label}>
          {lang('notifications_mark_all_as_read')}
        </Text>
      </ActionRow>
      <ActionRow disabled={areActionsDisabled} onPress={onDeleteAllPress}>
        <Icon name={IconName.Delete} color={interactiveError} />
        <Text size={TextSize.size14} variant={TextVariant.Error} style={styles.label}>
          {lang('notifications_delete_all')}
        </Text>
      </ActionRow>
      <Divider />
      <ActionRow disabled={isBulkActionPending} onPress={openSettings}>
        <Icon name={IconName.Settings} />
        <View style={styles.label}>
          <Text size={TextSize.size14}>{lang('notifications_settings_title')}</Text>
          <Text size={TextSize.size12} variant={TextVariant.Secondary}>
            {lang('notifications_settings_hub_subtitle')}
          </Text>
        </View>
        <Icon name={IconName.Popout} />
      </ActionRow>
    </View>
  );
});

type ActionRowProps = { disabled: boolean; onPress: () => void; children: ReactNode };

/**
 * Later styles win, so a row that becomes disabled while it is pressed has an opacity of 0.4, not
 * 0.6.
 */
const ActionRow = ({ disabled, onPress, children }: ActionRowProps) => (
  <Pressable
    role="button"
    disabled={disabled}
    aria-disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed, disabled && styles.disabled]}
  >
    {children}
  </Pressable>
);

/**
 * `label` takes up the remaining width of a row, which moves the switch or the last icon to the
 * far end.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: NOTIFICATION_INBOX_OPTIONS_BOTTOM_PADDING * GridBasis },
  header: {
    minHeight: 7 * GridBasis,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: 2 * GridBasis,
    paddingVertical: GridBasis,
  },
  cancel: { minHeight: 40, justifyContent: 'center' },
  row: {
    minHeight: 7 * GridBasis,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2 * GridBasis,
    padding: 2 * GridBasis,
  },
  label: { flex: 1 },
  pressed: { opacity: 0.6 },
  disabled: { opacity: 0.4 },
});
