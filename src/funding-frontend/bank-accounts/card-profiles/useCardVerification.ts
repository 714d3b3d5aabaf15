import { type ReactNode, useState } from 'react';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { type FundingRequestError } from '../../core/api/AjaxHandler';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { useSettings } from '../../core/settings/SettingsProvider';
import { type FeatureType } from '../records/featureTypes';
import { CardProfileBannerContentType as Banner } from './bannerCatalogue';
import { type CardProfile, CardProfileStatus, type CardScanResult } from './cardProfile';
import { getDuplicatesCount } from './cardProfileRules';
import { useCardProfiles } from './useCardProfiles';
import { useShowPredefinedBanner } from './useShowPredefinedBanner';

type Options = {
  /** What is on file already. */
  profiles?: readonly CardProfile[];
  /** Whose texts the notices show. */
  feature: FeatureType;
  /** The notice of a verified card leads on to a payment. */
  withRedirect?: boolean;
  /** Leads elsewhere instead. */
  footer?: ReactNode;
  /** Gets the list as it is now, and whether the card may be used. */
  onDone: (profiles: CardProfile[], confirmed: boolean) => void;
};

const INCOMPLETE_SCAN_ERROR = '1302';

/** Files a scan, or takes over what the host has filed, and tells what became of the card. */
export function useCardVerification({ profiles, feature, withRedirect = false, footer, onDone }: Options) {
  const { track } = useAnalytics();
  const { withErrorHandling, defaultErrorHandler } = useErrorHandling();
  const { maxDuplicatedProfiles } = useSettings().cardProfiles;
  const { createCardProfileScan, getCardProfiles } = useCardProfiles();
  const showBanner = useShowPredefinedBanner();
  const [running, setRunning] = useState(0);

  const trackAndNotify = (event: string, banner?: Banner) => {
    void track(event);
    if (banner) showBanner(banner, { feature });
  };

  /** Gives nothing when it failed; the failure has been told then. */
  const createProfile = (scan: CardScanResult) =>
    withErrorHandling(createCardProfileScan(scan), (error) => {
      const isIncomplete = String((error as Partial<FundingRequestError>).data?.code) === INCOMPLETE_SCAN_ERROR;
      trackAndNotify(events.CARD_SCAN_PROFILE_CREATE_FAILED, isIncomplete ? Banner.INCOMPLETE_CARD_SCAN : undefined);
      if (!isIncomplete) defaultErrorHandler(error);
    }).catch(() => undefined);

  function reportOutcome(status?: string) {
    if (status === CardProfileStatus.CONFIRMED && withRedirect) {
      void track(events.CARD_SCAN_SUCCESSFUL_CONFIRMED, undefined, { isHalvixRedirect: !!footer });
      showBanner(Banner.SUCCESS_WITH_REDIRECT, { feature, footer });
    } else if (status === CardProfileStatus.CONFIRMED)
      trackAndNotify(events.CARD_SCAN_SUCCESSFUL_CONFIRMED, Banner.SUCCESS);
    else if (status === CardProfileStatus.UNCONFIRMED)
      trackAndNotify(events.CARD_SCAN_SUCCESSFUL_UNCONFIRMED, Banner.UNCONFIRMED);
    else if (status) trackAndNotify(events.CARD_SCAN_SUCCESSFUL_REJECTED);
  }

  async function verify(scan: CardScanResult | null, status?: string) {
    const [duplicates, confirmed] = getDuplicatesCount(scan, profiles);
    if (confirmed > 0) return trackAndNotify(events.CARD_SCAN_ALREADY_VERIFIED, Banner.ALREADY_VERIFIED);
    if (duplicates >= maxDuplicatedProfiles) return trackAndNotify(events.CARD_SCAN_MAX_DUPLICATES, Banner.DUPLICATED);
    const outcome = scan ? await createProfile(scan) : status;
    const list = await withErrorHandling(getCardProfiles()).catch(() => undefined);
    // Last, so that it stands above the notice of a list that couldn't be read.
    reportOutcome(outcome);
    if (list) onDone(list, outcome === CardProfileStatus.CONFIRMED);
    return undefined;
  }

  return {
    busy: running > 0,
    /** Takes a scan that is to be filed, or the status of the card profile that the host has made of one. */
    report: async (scan: CardScanResult | null, status?: string) => {
      setRunning((count) => count + 1);
      await verify(scan, status).finally(() => setRunning((count) => count - 1));
    },
  };
}
