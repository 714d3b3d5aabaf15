import { useState } from 'react';
import { Toast, ToastSeverity, useLocale } from '~/design-system';
import { useIsPriceConnectionLost } from '../../data/prices/createConnectionMonitor';
import { type ToastPosition } from './useToastPosition';

/**
 * Warns the user that prices have stopped updating because the connection was lost. Disappears when updates resume or
 * the user closes it.
 */
export const LivePricesLostToast = (position: ToastPosition) =>
  useIsPriceConnectionLost() && <DismissibleToast {...position} />;

function DismissibleToast(position: ToastPosition) {
  const { lang } = useLocale();
  const [isDismissed, setIsDismissed] = useState(false);
  return (
    <Toast
      {...position}
      visible={!isDismissed}
      message={lang('live_prices_lost')}
      severity={ToastSeverity.Alert}
      autoHide={false}
      onClose={() => setIsDismissed(true)}
    />
  );
}
