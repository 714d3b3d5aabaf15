import { memo } from 'react';
import { useLocale } from '~/design-system';
import { MeasuredSheet } from './MeasuredSheet';
import { NotificationInboxOptionsDrawerContent, type OptionsProps } from './NotificationInboxOptionsDrawerContent';

type Props = Omit<OptionsProps, 'onModalClose'> & { visible: boolean; onClose: () => void };

/** What can be done with the whole inbox. */
export const NotificationInboxOptionsSheet = memo(function NotificationInboxOptionsSheet({
  visible,
  onClose,
  ...options
}: Props) {
  const { lang } = useLocale();
  return (
    <MeasuredSheet visible={visible} name={lang('menu_notifications')} estimatedHeight={40} onBackdropPress={onClose}>
      <NotificationInboxOptionsDrawerContent {...options} onModalClose={onClose} />
    </MeasuredSheet>
  );
});
