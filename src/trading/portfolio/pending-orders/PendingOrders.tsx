import { MarginPortfolioTabs } from '../../data/enumerations/portfolioTabs';
import { useNavigationChoice } from '../../data/navigation/navigationStore';
import { usePendingOrdersQuery } from '../../data/portfolio/usePortfolioOrders';
import { rowsOf } from '../../data/portfolio/useRowPages';
import { listSource } from '../lists/ListSource';
import { useListReading } from '../lists/useListReading';
import { PendingOrdersList, type PendingOrdersProps } from './PendingOrdersList';

/** The account's limit and stop orders that wait for their price. */
export function PendingOrders(props: PendingOrdersProps) {
  const query = usePendingOrdersQuery();
  const source = listSource(query, rowsOf(query.data));
  useListReading(source, MarginPortfolioTabs.PendingOrders);
  // Where all lists are mounted side by side, only the chosen one may ask for prices.
  const isShown = useNavigationChoice('selectedPortfolio') === 'pending_orders';
  return isShown ? <PendingOrdersList {...props} source={source} /> : null;
}
