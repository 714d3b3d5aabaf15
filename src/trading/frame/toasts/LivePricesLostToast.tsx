import { useState } from 'react';
import { Toast, ToastSeverity, useLocale } from '~/design-system';
import { useIsPriceConnectionLost } from '../../data/prices/createConnectionMonitor';
import { type ToastPosition } from './useToastPosition';

/** Warns of prices that stand still without a connection, until they move again or the user has read it. */
export const LivePricesLostToast = (place: ToastPosition) =>
  useIsPriceConnectionLost() && <DismissibleToast {...place} />;

function DismissibleToast(place: ToastPosition) {
  const { lang } = useLocale();
  const [isRead, setIsRead] = useState(false);
  return (
    <Toast
      {...place}
      visible={!isRead}
      message={lang('live_prices_lost')}
      severity={ToastSeverity.Alert}
      autoHide={false}
      onClose={() => setIsRead(true)}
    />
  );
}
