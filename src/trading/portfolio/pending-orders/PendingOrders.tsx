import { MarginPortfolioTabs } from '../../data/enumerations/portfolioTabs';
import { useNavigationStoreValue } from '../../data/navigation/navigationStore';
import { usePendingOrdersQuery } from '../../data/portfolio/usePortfolioOrders';
import { getUniqueRows } from '../../data/portfolio/usePagedRows';
import { createListSource } from '../lists/ListSource';
import { usePortfolioListRefresh } from '../lists/usePortfolioListRefresh';
import { PendingOrdersList, type PendingOrdersProps } from './PendingOrdersList';

/** The account's limit and stop orders that are waiting for their price. */
export function PendingOrders(props: PendingOrdersProps) {
  const query = usePendingOrdersQuery();
  const source = createListSource(query, getUniqueRows(query.data));
  usePortfolioListRefresh(source, MarginPortfolioTabs.PendingOrders);
  // In the older design, lists stay mounted once opened, but only the selected one may subscribe to prices.
  const isShown = useNavigationStoreValue('selectedPortfolio') === 'pending_orders';
  return isShown ? <PendingOrdersList {...props} source={source} /> : null;
}
