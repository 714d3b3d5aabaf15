/*
 * Opens a sheet with the details of one past order, under a title that the caller supplies as
 * `name`. The height is measured at each call and leaves 100 free: a window of 800 gives a sheet
 * of 700.
 */
import { Dimensions } from 'react-native';
import { late } from '../../screen-kit/navigation/late';
import { type SpotNavigation } from '../../screen-kit/navigation/routes';
import { openSheet } from '../../screen-kit/sheets/openSheet';
import { type PastOrderRow } from '../../spot/orders-history/OrdersHistory';

const OrderHistoryDetailsModalDrawerContent = late(
  async () =>
    (await import('../../spot/orders-history/OrderHistoryDetailsModalDrawerContent'))
      .OrderHistoryDetailsModalDrawerContent,
);

/** Shows a past order with its fills. */
export const openOrderDetails = (navigation: SpotNavigation, order: PastOrderRow, name: string) =>
  openSheet(
    navigation,
    { component: OrderHistoryDetailsModalDrawerContent, name, height: Dimensions.get('window').height - 100 },
    { order },
  );
