import { Dimensions } from 'react-native';
import { useFlag } from '../../data/flags/useFlag';
import { type PastOrderOrId } from '../../data/portfolio/usePortfolioOrders';
import { lazyScreen } from '../../screen-kit/navigation/lazyScreen';
import { type SpotNavigation } from '../../screen-kit/navigation/routes';
import { openSheet } from '../../screen-kit/sheets/openSheet';
import { lazyGraphQLScreen } from '../navigation/lazyGraphQLScreen';

const OrderHistoryDetailsModalDrawerContent = lazyScreen(
  async () =>
    (await import('../../spot/orders-history/OrderHistoryDetailsModalDrawerContent'))
      .OrderHistoryDetailsModalDrawerContent,
);

const LegacyOrderHistoryDetailsModalDrawerContent = lazyGraphQLScreen(
  async () =>
    (await import('../../spot/orders-history/LegacyOrderHistoryDetailsModalDrawerContent'))
      .LegacyOrderHistoryDetailsModalDrawerContent,
);

/** Returns a function that opens a sheet with a past order and its fills. */
export function useOpenOrderDetails(navigation: SpotNavigation) {
  const component = useFlag('restSpotOrderDetails')
    ? OrderHistoryDetailsModalDrawerContent
    : LegacyOrderHistoryDetailsModalDrawerContent;
  return (order: PastOrderOrId) =>
    openSheet(
      navigation,
      { component, name: 'orders_history', height: Dimensions.get('window').height - 100 },
      { order },
    );
}
