/*
 * Connects the open positions query to the list of the current or the older design. The query and
 * the refresh handling keep running while another portfolio list is selected, and only the list
 * itself is unmounted.
 */
import { MarginPortfolioTabs } from '../../data/enumerations/portfolioTabs';
import { useFlag } from '../../data/flags/useFlag';
import { useNavigationStoreValue } from '../../data/navigation/navigationStore';
import { useOpenPositionsQuery } from '../../data/portfolio/useOpenPositions';
import { createListSource } from '../lists/ListSource';
import { usePortfolioListRefresh } from '../lists/usePortfolioListRefresh';
import { OpenTradesList, type OpenTradesProps } from './OpenTradesList';
import { VintageOpenTradesList } from './VintageOpenTradesList';

export function OpenTrades(props: OpenTradesProps) {
  const query = useOpenPositionsQuery();
  const source = createListSource(query, query.data);
  usePortfolioListRefresh(source, MarginPortfolioTabs.OpenTrades);
  // In the older design, lists stay mounted once opened, but only the selected one may subscribe to prices.
  const isShown = useNavigationStoreValue('selectedPortfolio') === 'open_positions';
  // Both lists get the same props and source, so the flag swaps nothing but the component.
  const List = useFlag('currentDesign') ? OpenTradesList : VintageOpenTradesList;
  return isShown ? <List {...props} source={source} /> : null;
}
