/*
 * Shows the two buttons that confirm or cancel deleting all messages. A press on the delete button
 * awaits `onDeleteAll`; this component reacts only to a failure, by closing and then reporting it,
 * and leaves what follows a success to the caller. While `isBulkActionPending` is true, both
 * buttons are disabled.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button, ButtonSize, ButtonType, GridBasis, useLocale, useTheme } from '~/design-system';
import { NOTIFICATION_INBOX_OPTIONS_BOTTOM_PADDING } from './NotificationInboxOptionsDrawerContent';

/** Padding at the sides and between the buttons, in grid units. */
export const NOTIFICATION_INBOX_DELETE_CONFIRM_HORIZONTAL_PADDING = 2.5;

export type DeleteConfirmProps = {
  onClose: () => void;
  /** Resolves to whether the request succeeded. */
  onDeleteAll: () => Promise<boolean>;
  isBulkActionPending: boolean;
  onShowActionFailed: () => void;
};

export const NotificationInboxDeleteConfirmDrawerContent = memo(function NotificationInboxDeleteConfirmDrawerContent({
  onClose,
  onDeleteAll,
  isBulkActionPending,
  onShowActionFailed,
}: DeleteConfirmProps) {
  const { lang } = useLocale();
  const { interactiveError } = useTheme().colors;
  const deleteAll = async () => {
    // A true result ends here without `onClose`, so whoever passes `onDeleteAll` has to close the
    // sheet after a success.
    if (isBulkActionPending || (await onDeleteAll())) return;
    // This is the `onClose` of the render in which the button was pressed, when nothing was
    // pending yet, so a guard on the pending state in that callback doesn't keep the sheet open.
    onClose();
    onShowActionFailed();
  };
  const sharedProps = { size: ButtonSize.Large, stretch: true, disabled: isBulkActionPending };
  return (
    <View style={styles.buttons}>
      <Button
        {...sharedProps}
        type={ButtonType.Primary}
        title={lang('notifications_delete_all')}
        backgroundColor={interactiveError}
        onPress={() => void deleteAll()}
      />
      <Button {...sharedProps} type={ButtonType.Tertiary} title={lang('cancel')} onPress={onClose} />
    </View>
  );
});

const styles = StyleSheet.create({
  buttons: {
    gap: NOTIFICATION_INBOX_DELETE_CONFIRM_HORIZONTAL_PADDING * GridBasis,
    paddingHorizontal: NOTIFICATION_INBOX_DELETE_CONFIRM_HORIZONTAL_PADDING * GridBasis,
    paddingTop: 2 * GridBasis,
    paddingBottom: NOTIFICATION_INBOX_OPTIONS_BOTTOM_PADDING * GridBasis,
  },
});
