import { useState } from 'react';
import { Toast, ToastPlacement, ToastSeverity, useLocale } from '~/design-system';
import { useLivePricesLost } from '../../data/prices/livePrices';
import { noticeMargin } from './noticeMargin';

/** Warns of prices that stand still without a connection, until they move again or the user has read it. */
export const LivePricesLost = () => useLivePricesLost() && <Notice />;

function Notice() {
  const { lang } = useLocale();
  const [isRead, setIsRead] = useState(false);
  return (
    <Toast
      visible={!isRead}
      message={lang('live_prices_lost')}
      severity={ToastSeverity.Alert}
      placement={ToastPlacement.Bottom}
      margin={noticeMargin}
      autoHide={false}
      onClose={() => setIsRead(true)}
    />
  );
}
