import { useState } from 'react';
import { type HostCardScanResult } from '~/app-shell/host-messages';
import { HalvixActions, useHostEvents } from '../core/bootstrap/HalvixProvider';

/** Returns the last result of the host's card scanner since the page was opened. */
export function useHostCardScanResult() {
  const [cardScanResult, setCardScanResult] = useState<HostCardScanResult>();
  useHostEvents(({ type, payload }) => {
    // Copied, so that a result that equals the last one also causes an update.
    if (type === HalvixActions.CARD_SCAN_FINISHED) setCardScanResult({ ...(payload as HostCardScanResult) });
  });
  return { cardScanResult };
}
