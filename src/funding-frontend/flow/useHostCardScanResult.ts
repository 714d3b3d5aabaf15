import { useState } from 'react';
import { type HostCardScanResult } from '~/app-shell/host-messages';
import { HalvixActions, useHostEvents } from '../core/bootstrap/HalvixProvider';

/** Returns the latest result from the host's card scanner since the page was opened. */
export function useHostCardScanResult() {
  const [cardScanResult, setCardScanResult] = useState<HostCardScanResult>();
  useHostEvents(({ type, payload }) => {
    // A copy is stored, because storing the same object again wouldn't trigger an update.
    if (type === HalvixActions.CARD_SCAN_FINISHED) setCardScanResult({ ...(payload as HostCardScanResult) });
  });
  return { cardScanResult };
}
