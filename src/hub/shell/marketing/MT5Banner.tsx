/*
 * Fills the shared banner with the offer of a new MT5 account and reports presses on its two
 * buttons. The primary press goes through a tracked handler, while the secondary one records its
 * event itself and then calls its callback. The parent decides what both callbacks open.
 */
import { useLocale } from '~/design-system';
import { useResponsive } from '~/page-kit';
import { hubMessages } from '../../translations';
import { useAnalytics } from '../core/analytics/AnalyticsProvider';
import { events } from '../core/analytics/events';
import { useTrackedPressHandler } from '../core/analytics/useTrackedPressHandler';
import { useLabelMapping } from '../core/division/useLabelMapping';
import { Banner } from './Banner';

export const MT5_BANNER_ID = 'MT5Banner';

const { mt5Banner, learnMore } = hubMessages;

type Props = {
  onPrimaryButtonPress: () => void;
  /** Called when the user presses "Learn more". */
  onSecondaryButtonPress: () => void;
};

export function MT5Banner({ onPrimaryButtonPress, onSecondaryButtonPress }: Props) {
  const { lang } = useLocale();
  const { track } = useAnalytics();
  const { getLabel } = useLabelMapping();
  // Small screens leave out the description, but keep the titles and both buttons.
  const { isSmallOrLess } = useResponsive();
  const createAccount = useTrackedPressHandler(events.MT5_BANNER_CREATE_ACCOUNT, onPrimaryButtonPress);
  return (
    <Banner
      id={MT5_BANNER_ID}
      overTitle={lang(mt5Banner.introducingTorvekOne)}
      title={lang(getLabel(mt5Banner, 'tradeWithTorvekOneWithoutBonds'))}
      description={isSmallOrLess ? undefined : lang(mt5Banner.createANewTorvekOne)}
      primaryButton={{ title: lang(mt5Banner.createAccount), onPress: createAccount }}
      secondaryButton={{
        title: lang(learnMore),
        onPress() {
          // Not awaited, so the callback runs without waiting for the tracking to finish.
          void track(events.MT5_BANNER_LEARN_MORE);
          onSecondaryButtonPress();
        },
      }}
    />
  );
}
