import { MarginPortfolioTabs } from '../../data/enumerations/portfolioTabs';
import { useFlag } from '../../data/flags/useFlag';
import { useNavigationChoice } from '../../data/navigation/navigationStore';
import { useOpenPositionsQuery } from '../../data/portfolio/useOpenPositions';
import { listSource } from '../lists/ListSource';
import { useListReading } from '../lists/useListReading';
import { OpenTradesList, type OpenTradesProps } from './OpenTradesList';
import { VintageOpenTradesList } from './VintageOpenTradesList';

/** The account's open trades. */
export function OpenTrades(props: OpenTradesProps) {
  const query = useOpenPositionsQuery();
  const source = listSource(query, query.data);
  useListReading(source, MarginPortfolioTabs.OpenTrades);
  // Where all lists are mounted side by side, only the chosen one may ask for prices.
  const isShown = useNavigationChoice('selectedPortfolio') === 'open_positions';
  const List = useFlag('currentDesign') ? OpenTradesList : VintageOpenTradesList;
  return isShown ? <List {...props} source={source} /> : null;
}
