import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { afterPaint } from '~/platform/afterPaint';
import { useFlag } from '../../data/flags/useFlag';
import { navigationStore$ } from '../../data/navigation/navigationStore';
import { eventEmitter, Events } from '../../data/portfolio/events';
import { lazyScreen } from '../../screen-kit/navigation/lazyScreen';
import { type HomeTabNavigation, type HomeTabParamList } from '../../screen-kit/navigation/routes';
import { DEFAULT_PORTFOLIO_TAB, PORTFOLIO_TAB_KEYS } from '../../screen-kit/navigation/portfolioTabs';
import { PortfolioZelmo } from './PortfolioZelmo';

/** Switches to a portfolio list, which then reloads itself. */
function selectPortfolioTab(index: number) {
  const selectedPortfolio = PORTFOLIO_TAB_KEYS[index];
  if (!selectedPortfolio) return;
  navigationStore$.setState({ selectedPortfolio });
  eventEmitter.emit(Events.TAB_CHANGE, index);
}

const VintagePortfolio = lazyScreen(async () => (await import('./VintagePortfolio')).VintagePortfolio);

export function Portfolio() {
  useSelectRequestedTab();
  useRefetchOnTabPress();
  const keepsSelectedTab = useFlag('keepsPortfolioView');
  const resetSelectedTab = useEffectEvent(() => {
    eventEmitter.emit(Events.TAB_CHANGE, 0);
    if (!keepsSelectedTab) navigationStore$.setState({ selectedPortfolio: DEFAULT_PORTFOLIO_TAB });
  });
  useEffect(() => () => resetSelectedTab(), []);
  return useFlag('currentHome') ? <PortfolioZelmo /> : <VintagePortfolio onSelect={selectPortfolioTab} />;
}

/** Opens the portfolio list that the route parameter `selectedIndex` specifies, then clears the parameter. */
function useSelectRequestedTab() {
  const { params } = useRoute<RouteProp<HomeTabParamList, 'Portfolio'>>();
  const navigation = useNavigation<HomeTabNavigation>();
  const requestedIndex = params?.selectedIndex;
  const select = useEffectEvent((index: number) => {
    selectPortfolioTab(index);
    navigation.setParams({ selectedIndex: undefined });
  });
  useEffect(() => {
    if (requestedIndex !== undefined) select(requestedIndex);
  }, [requestedIndex]);
}

/**
 * Reloads the selected portfolio list when the user opens the portfolio tab. The list may have been rendered long
 * before, and the streams don't report every change.
 */
function useRefetchOnTabPress() {
  const navigation = useNavigation<HomeTabNavigation>();
  useEffect(() => {
    const refetchList = () =>
      eventEmitter.emit(Events.TAB_CHANGE, PORTFOLIO_TAB_KEYS.indexOf(navigationStore$.getState().selectedPortfolio));
    return navigation.addListener('tabPress', () => afterPaint(refetchList));
  }, [navigation]);
}
