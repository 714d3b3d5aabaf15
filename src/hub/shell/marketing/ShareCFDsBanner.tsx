/*
 * Offers share CFD trading and updates the offer after the user has been away, for example on the
 * tax page. The banner passes its state setter to `useShareCFDsBanner`, which calls it around a
 * refetch of the funnel status. Meanwhile the spinner is shown and the button is disabled, so that
 * the user can't start again from an outdated status.
 */
import { useState } from 'react';
import { useLocale } from '~/design-system';
import { useResponsive } from '~/page-kit';
import { hubMessages } from '../../translations';
import { useLabelMapping } from '../core/division/useLabelMapping';
import { useFunnelStatusContext } from '../funnel/FunnelStatusProvider';
import { Banner } from './Banner';
import { HalvixActions, useHostEvents } from './HostEventsProvider';

export const SHARE_CFDS_BANNER_ID = 'SharedCFDCampaign';

const { shareCfd } = hubMessages;

/**
 * Refetches the application status when the app returns to the foreground. `onRefreshing` is called with true before
 * the request and with false after it.
 */
export function useShareCFDsBanner(onRefreshing: (isRefreshing: boolean) => void) {
  const [, refreshFunnelStatus] = useFunnelStatusContext();
  useHostEvents(({ type }) => {
    // The handler can receive other host events too, and these must not trigger a request.
    if (type !== HalvixActions.APP_FOREGROUND) return;
    onRefreshing(true);
    void refreshFunnelStatus().then(() => onRefreshing(false));
  });
}

export function ShareCFDsBanner({ onPrimaryButtonPress }: { onPrimaryButtonPress: () => void }) {
  const { lang } = useLocale();
  const { getLabel } = useLabelMapping();
  // Small screens get the title and the button without the description.
  const { isSmallOrLess } = useResponsive();
  const [isRefreshing, setIsRefreshing] = useState(false);
  useShareCFDsBanner(setIsRefreshing);
  return (
    <Banner
      id={SHARE_CFDS_BANNER_ID}
      title={lang(getLabel(shareCfd, 'tradeShareCfd'))}
      description={isSmallOrLess ? undefined : lang(getLabel(shareCfd, 'almostThere'))}
      showSpinner={isRefreshing}
      primaryButton={{ title: lang(shareCfd.startNow), disabled: isRefreshing, onPress: onPrimaryButtonPress }}
    />
  );
}
