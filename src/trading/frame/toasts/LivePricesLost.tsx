import { useState } from 'react';
import { Toast, ToastSeverity, useLocale } from '~/design-system';
import { useLivePricesLost } from '../../data/prices/livePrices';
import { type NoticePlace } from './useNoticePlace';

/** Warns of prices that stand still without a connection, until they move again or the user has read it. */
export const LivePricesLost = (place: NoticePlace) => useLivePricesLost() && <Notice {...place} />;

function Notice(place: NoticePlace) {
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
