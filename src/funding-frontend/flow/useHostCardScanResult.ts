import { useState } from 'react';
import { type HostCardScanResult } from '~/app-shell/host-messages';
import { HalvixActions, useHostEvents } from '../core/bootstrap/HalvixProvider';

/** What the host's scanner has read since the page appeared. It goes with the page, so the next one never sees it. */
export function useHostCardScanResult() {
  const [cardScanResult, setCardScanResult] = useState<HostCardScanResult>();
  useHostEvents(({ type, payload }) => {
    // Each result counts, also one that says the same as the last.
    if (type === HalvixActions.CARD_SCAN_FINISHED) setCardScanResult({ ...(payload as HostCardScanResult) });
  });
  return { cardScanResult };
}
