/*
 * Shows the options content in a sheet and passes the options through unchanged. The backdrop and
 * the content share one close callback, so a rule about when closing is allowed belongs in the
 * caller's `onClose`.
 */
import { memo } from 'react';
import { useLocale } from '~/design-system';
import { AutoHeightSheet } from './AutoHeightSheet';
import { type InboxOptionsProps, NotificationInboxOptionsDrawerContent } from './NotificationInboxOptionsDrawerContent';

/**
 * The content's `onModalClose` is left out because it is filled with `onClose`.
 */
type Props = Omit<InboxOptionsProps, 'onModalClose'> & { visible: boolean; onClose: () => void };

/** Sheet with the inbox filter and bulk actions. */
export const NotificationInboxOptionsSheet = memo(function NotificationInboxOptionsSheet({
  visible,
  onClose,
  ...options
}: Props) {
  const { lang } = useLocale();
  return (
    <AutoHeightSheet visible={visible} name={lang('menu_notifications')} estimatedHeight={40} onBackdropPress={onClose}>
      <NotificationInboxOptionsDrawerContent {...options} onModalClose={onClose} />
    </AutoHeightSheet>
  );
});
