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
  profiles?: readonly CardProfile[];
  /** Feature whose messages the banners use. */
  feature: FeatureType;
  /** Whether the success banner links to the payment page. */
  withRedirect?: boolean;
  /** Replaces the link to the payment page in the success banner. */
  footer?: ReactNode;
  /** Called with the current card profiles. `confirmed` is true if the scanned card can be used. */
  onDone: (profiles: CardProfile[], confirmed: boolean) => void;
};

const INCOMPLETE_SCAN_ERROR = '1302';

/** Verifies a scanned card and shows the outcome in a banner, unless the card was rejected. */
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

  /** If the request fails, displays the error and resolves to undefined. */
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
    // The outcome is reported last, so that its banner appears above any error about loading the card list.
    reportOutcome(outcome);
    if (list) onDone(list, outcome === CardProfileStatus.CONFIRMED);
    return undefined;
  }

  return {
    busy: running > 0,
    /**
     * Verifies a new scan. If the host has already created a card profile from it, `scan` is null and `status` is the
     * profile's status.
     */
    report: async (scan: CardScanResult | null, status?: string) => {
      setRunning((count) => count + 1);
      await verify(scan, status).finally(() => setRunning((count) => count - 1));
    },
  };
}
