import { Dimensions } from 'react-native';
import { useFlag } from '../../data/flags/useFlag';
import { type KnownPastOrder } from '../../data/portfolio/usePortfolioOrders';
import { late } from '../../screen-kit/navigation/late';
import { type SpotNavigation } from '../../screen-kit/navigation/routes';
import { openSheet } from '../../screen-kit/sheets/openSheet';
import { lateGraphQL } from '../navigation/lateGraphQL';

const OrderHistoryDetailsModalDrawerContent = late(
  async () =>
    (await import('../../spot/orders-history/OrderHistoryDetailsModalDrawerContent'))
      .OrderHistoryDetailsModalDrawerContent,
);

const LegacyOrderHistoryDetailsModalDrawerContent = lateGraphQL(
  async () =>
    (await import('../../spot/orders-history/LegacyOrderHistoryDetailsModalDrawerContent'))
      .LegacyOrderHistoryDetailsModalDrawerContent,
);

/** Shows a past order with its fills. */
export function useOrderDetails(navigation: SpotNavigation) {
  const component = useFlag('restSpotOrderDetails')
    ? OrderHistoryDetailsModalDrawerContent
    : LegacyOrderHistoryDetailsModalDrawerContent;
  return (order: KnownPastOrder) =>
    openSheet(
      navigation,
      { component, name: 'orders_history', height: Dimensions.get('window').height - 100 },
      { order },
    );
}
