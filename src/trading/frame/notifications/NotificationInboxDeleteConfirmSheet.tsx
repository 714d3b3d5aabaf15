/*
 * Puts the confirmation buttons in a sheet and adds the success path to them: the deletion runs
 * first, then `onDeleteSuccess` if it resolved to true, while a failure is handled by the content.
 */
import { memo } from 'react';
import { useLocale } from '~/design-system';
import { AutoHeightSheet } from './AutoHeightSheet';
import {
  type DeleteConfirmProps,
  NotificationInboxDeleteConfirmDrawerContent,
} from './NotificationInboxDeleteConfirmDrawerContent';

type Props = DeleteConfirmProps & { visible: boolean; onDeleteSuccess: () => void };

/** Sheet that asks for confirmation before all messages are deleted. */
export const NotificationInboxDeleteConfirmSheet = memo(function NotificationInboxDeleteConfirmSheet({
  visible,
  onClose,
  onDeleteSuccess,
  onDeleteAll,
  isBulkActionPending,
  onShowActionFailed,
}: Props) {
  const { lang } = useLocale();
  // Passes the result on, since the content needs false to close the sheet and report the failure.
  const deleteAll = async () => {
    const isSuccessful = await onDeleteAll();
    if (isSuccessful) onDeleteSuccess();
    return isSuccessful;
  };
  // A backdrop press does nothing while a deletion is pending, just like the disabled cancel
  // button.
  return (
    <AutoHeightSheet
      visible={visible}
      name={lang('notifications_delete_all')}
      estimatedHeight={30}
      onBackdropPress={() => !isBulkActionPending && onClose()}
    >
      <NotificationInboxDeleteConfirmDrawerContent
        onClose={onClose}
        onDeleteAll={deleteAll}
        isBulkActionPending={isBulkActionPending}
        onShowActionFailed={onShowActionFailed}
      />
    </AutoHeightSheet>
  );
});
