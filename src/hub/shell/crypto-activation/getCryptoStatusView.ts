/*
 * Decides what the crypto status area shows, as a pure function of the loaded data and the
 * progress of opening an account. Checks run from the most general to the most specific, and the
 * first match wins. Statuses that need no further condition are looked up in a table.
 */
import { CryptoOnboardingStatus, type FunnelStatus, type ProcessStatus, TorvekFunnel } from '../funnel/FunnelStatus';

type CryptoConditions = {
  funnelStatus: FunnelStatus | null;
  canOnboardCrypto: boolean;
  /** Null or undefined while loading. */
  cryptoAccounts: readonly unknown[] | null | undefined;
  /**
   * Undefined unless the user has started to open an account.
   */
  creation?: 'creating' | 'completed';
};

export type CryptoStatusView =
  | { kind: 'nothing' | 'denied' }
  | { kind: 'creation'; completed: boolean }
  | { kind: 'offer'; activationEnabled: boolean }
  | { kind: 'funnel'; status: ProcessStatus; hideProcessingTime: boolean };

const emptyView: CryptoStatusView = { kind: 'nothing' };

/**
 * Partial, because `NotFound` is handled in code and statuses without an entry show nothing.
 */
const viewsByCryptoStatus: { [status in CryptoOnboardingStatus]?: CryptoStatusView } = {
  PENDING: { kind: 'funnel', status: 'PROCESSING', hideProcessingTime: false },
  ERROR: { kind: 'funnel', status: 'PROCESSING', hideProcessingTime: true },
  APPROVED: { kind: 'funnel', status: 'APPROVED', hideProcessingTime: false },
  DENIED: { kind: 'denied' },
};

/**
 * Contains `null` but not `undefined`, so a missing status doesn't allow crypto trading.
 */
const statusesAllowingCrypto: readonly unknown[] = [
  TorvekFunnel.READY_FOR_FUNDING,
  TorvekFunnel.FUNDED,
  TorvekFunnel.TRADED,
  null,
];

/** Returns whether the account application has progressed far enough for the user to apply for crypto trading. */
export const validateAccountOnboardingStatus = (status: TorvekFunnel | null | undefined) =>
  statusesAllowingCrypto.includes(status);

export function getCryptoStatusView({
  funnelStatus,
  canOnboardCrypto,
  cryptoAccounts,
  creation,
}: CryptoConditions): CryptoStatusView {
  const state = funnelStatus?.cryptoFunnel;
  if (!state || !cryptoAccounts || !canOnboardCrypto) return emptyView;
  // Has to precede the next check, which would hide the success message as soon as the new account
  // is in the list.
  if (creation) return { kind: 'creation', completed: creation === 'completed' };
  if (cryptoAccounts.length > 0 && state === CryptoOnboardingStatus.Approved) return emptyView;
  if (state === CryptoOnboardingStatus.NotFound)
    return { kind: 'offer', activationEnabled: validateAccountOnboardingStatus(funnelStatus.torvekFunnel) };
  return viewsByCryptoStatus[state] ?? emptyView;
}
