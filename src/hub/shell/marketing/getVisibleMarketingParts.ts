/*
 * Derives the visibility of each part from the given conditions alone, without state or side
 * effects. The MT5 offer is worked out first, because the crypto and share offers give way to it.
 * A crypto application that has already started stays visible beside either of them.
 */
import { type HubDivisionConfig } from '../core/division/HubDivisionConfig';
import { CryptoOnboardingStatus, type FunnelStatus, TorvekFunnel, W8W9Status } from '../funnel/FunnelStatus';

export type AccountNumber = { number: string };

export type MarketingAccounts = {
  accounts?: AccountNumber[];
  cryptoAccounts?: AccountNumber[];
  mt5Accounts?: AccountNumber[];
  refresh: () => void;
};

type MarketingConditions = {
  isLive: boolean;
  canTradeCrypto: boolean;
  canOnboardCrypto: boolean;
  /** Whether the app version supports MT5 accounts. */
  isMt5Eligible: boolean;
  showMt5InProgressBanner: boolean;
  showMt5RefreshBanner: boolean;
  divisionConfig: HubDivisionConfig;
  funnelStatus: FunnelStatus | null;
  /** Null while loading. */
  accounts: MarketingAccounts | null;
};

/**
 * Typed as `unknown` so that `includes` accepts missing or unlisted statuses, which simply don't
 * match.
 */
const fundingStates: readonly unknown[] = [TorvekFunnel.READY_FOR_FUNDING, TorvekFunnel.FUNDED, TorvekFunnel.TRADED];
const inactiveCryptoStatuses: readonly unknown[] = [CryptoOnboardingStatus.NotFound, CryptoOnboardingStatus.Disabled];
const unfinishedInterviews: readonly unknown[] = [
  W8W9Status.OPTIN,
  W8W9Status.SERVER_ERROR,
  W8W9Status.VALIDATE_ERROR,
  W8W9Status.INTERVIEW_STARTED,
  W8W9Status.INTERVIEW_OUTDATED,
];

/**
 * Returns which offers and applications to show. In the data from the API, `null` means "none", and `undefined` means
 * "unknown".
 */
export function getVisibleMarketingParts({
  isLive,
  canTradeCrypto,
  canOnboardCrypto,
  isMt5Eligible,
  showMt5InProgressBanner,
  showMt5RefreshBanner,
  divisionConfig: { mt5, shareCFDs },
  funnelStatus,
  accounts,
}: MarketingConditions) {
  const { torvekFunnel, cryptoFunnel, cfdFunnel } = funnelStatus ?? {};
  const { w8w9Status, dataUserType, sharesTradingEnabled } = cfdFunnel ?? {};
  const isFundedStage = fundingStates.includes(torvekFunnel);
  // Only divisions with MT5 wait for the accounts. Elsewhere, crypto can be offered before they
  // load.
  const areAccountsPending = !!mt5?.isEnabled && !accounts;
  const mt5Accounts = accounts?.mt5Accounts;
  const hasMt5 = !!mt5Accounts?.length;

  // Requires a list that is known to be empty. If `mt5Accounts` is undefined, the comparison with
  // 0 fails and the offer stays closed, which `!hasMt5` wouldn't ensure.
  const isMt5BannerOpen =
    isLive &&
    isMt5Eligible &&
    !showMt5InProgressBanner &&
    !showMt5RefreshBanner &&
    !areAccountsPending &&
    !!mt5?.isEnabled &&
    mt5Accounts?.length === 0 &&
    isFundedStage;

  // The check for a loaded status is needed because an undefined `cryptoFunnel` isn't in the
  // inactive list and would count as started.
  const hasCryptoStarted = !!funnelStatus && !inactiveCryptoStatuses.includes(cryptoFunnel);
  const isCryptoOffered =
    !areAccountsPending &&
    !isMt5BannerOpen &&
    !showMt5RefreshBanner &&
    cryptoFunnel === CryptoOnboardingStatus.NotFound;

  // The comparisons with `null` are strict, so an unknown status is never due. A started interview
  // is due while `dataUserType` is null, but not once it is `x`.
  const isInterviewDue = w8w9Status === null || (unfinishedInterviews.includes(w8w9Status) && dataUserType === null);

  return {
    isMt5BannerOpen,
    isShareCfdsBannerOpen:
      isLive &&
      isMt5Eligible &&
      !areAccountsPending &&
      hasMt5 &&
      !isMt5BannerOpen &&
      !showMt5RefreshBanner &&
      (!canOnboardCrypto || hasCryptoStarted) &&
      !!shareCFDs?.isEnabled &&
      isFundedStage &&
      isInterviewDue &&
      !sharesTradingEnabled,
    hasCryptoBlock: canTradeCrypto && isLive && canOnboardCrypto && (isCryptoOffered || hasCryptoStarted),
    hasCfdFunnel: hasMt5 && !!shareCFDs?.isEnabled,
    /** Only used in the portal. */
    hasAccountFunnel: isLive && w8w9Status === null && dataUserType === null,
  };
}
