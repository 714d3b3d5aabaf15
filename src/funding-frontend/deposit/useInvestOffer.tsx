/*
 * Supplies the texts, illustration and press action of a promotional banner, limited to users of
 * certain divisions. The hook returns plain data and leaves the layout to its caller, while the
 * illustration picks its colours from the current theme.
 */
import Svg, { Path, Rect } from 'react-native-svg';
import { useLocale } from '~/design-system';
import { Theme, useTheme } from '~/design-system/funding';
import { FundingDivision } from '~/page-kit';
import { useAnalytics } from '../core/analytics/AnalyticsProvider';
import { events } from '../core/analytics/events';
import { MORE_INFO_UNUSED_MARGIN } from '../core/settings/constants';
import { useRedirects } from '../core/ui/useRedirects';
import { useCurrentUser } from '../core/user/UserProvider';
import { message } from '../translations';

/**
 * The element type includes undefined so that the division of a user who isn't available can be
 * looked up without a separate check; it is never found.
 */
const divisionsWithOffer: readonly (number | undefined)[] = [FundingDivision.KC, FundingDivision.KCAN];

/** Returns the offer of interest on unused margin, or undefined if the user's division has none. */
export function useInvestOffer() {
  const { lang } = useLocale();
  const { track } = useAnalytics();
  const { redirectTo } = useRedirects();
  // Has to stay below the other hooks, so that the same hooks run in every render even when the
  // division changes.
  if (!divisionsWithOffer.includes(useCurrentUser()?.division_id)) return undefined;
  return {
    title: lang(message('unusedMarginBanner.header')),
    description: lang(message('unusedMarginBanner.description')),
    icon: <GrowthIllustration />,
    // The redirect is passed to track as a callback instead of being started here, so leaving the
    // page doesn't compete with sending the event.
    onPress: () => void track(events.UNUSED_MARGIN_REDIRECT_TO, () => void redirectTo(MORE_INFO_UNUSED_MARGIN)),
  };
}

/** Fills its container. */
function GrowthIllustration() {
  const isLight = useTheme().type === Theme.Light;
  const [background, line] = isLight ? ['#dfe9ff', '#2a5bd7'] : ['#24324d', '#8ab4f8'];
  return (
    <Svg width="100%" height="100%" viewBox="0 0 48 48" fill="none">
      <Rect width={48} height={48} rx={8} fill={background} />
      <Path d="M10 36V28M19 36V23M28 36V18M37 36V12M10 20L20 14L27 10" stroke={line} strokeWidth={3} />
    </Svg>
  );
}
