/*
 * Decides from the last known status whether to request it again.
 */
import { CryptoOnboardingStatus, type FunnelStatus, W8W9Status } from './FunnelStatus';

/** Pass null if the last request failed. */
export function shouldPollFunnelStatus(status: FunnelStatus | null) {
  if (!status || status.cryptoFunnel === CryptoOnboardingStatus.Pending) return true;
  // Without a `cfdFunnel` all three are undefined, which ends the polling.
  const { sharesTradingEnabled, w8w9Status, dataUserType } = status.cfdFunnel ?? {};
  return !sharesTradingEnabled && w8w9Status !== W8W9Status.INTERVIEW_INVALID && !!(w8w9Status || dataUserType);
}
