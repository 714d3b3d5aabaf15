import { memo } from 'react';
import { useLocale } from '~/design-system';
import { AutoHeightSheet } from './AutoHeightSheet';
import { type InboxOptionsProps, NotificationInboxOptionsDrawerContent } from './NotificationInboxOptionsDrawerContent';

type Props = Omit<InboxOptionsProps, 'onModalClose'> & { visible: boolean; onClose: () => void };

/** What can be done with the whole inbox. */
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
