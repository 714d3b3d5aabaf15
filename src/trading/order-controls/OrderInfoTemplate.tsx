import { type ReactNode } from 'react';
import { Box, OrderType } from '~/design-system';
import { isMarketOrder } from '../data/calculations/orderUtilities';
import { OrderExpiryContainer, OrderInfoMainWrapper, OrderQuantityContainer } from './orderInfoLayout';

type Props = {
  orderType: OrderType;
  instrumentChart?: ReactNode;
  /** Hidden for entry orders, because their type can't be changed. */
  orderTypePicker?: ReactNode;
  orderQuantity?: ReactNode;
  /** Only for market orders. */
  orderMargin?: ReactNode;
  /** Only for pending orders. */
  orderExpiry?: ReactNode;
};

/** Order form layout. The order type determines which parts are visible. */
export const OrderInfoTemplate = ({
  orderType,
  instrumentChart,
  orderTypePicker,
  orderQuantity,
  orderMargin,
  orderExpiry,
}: Props) => (
  <OrderInfoMainWrapper>
    {instrumentChart}
    {orderType !== OrderType.Entry && orderTypePicker}
    <OrderQuantityContainer>{orderQuantity}</OrderQuantityContainer>
    {isMarketOrder(orderType) ? (
      <Box margin={[1, 0, 0]}>{orderMargin}</Box>
    ) : (
      <OrderExpiryContainer>
        <Box margin={[1, 0]}>{orderExpiry}</Box>
      </OrderExpiryContainer>
    )}
  </OrderInfoMainWrapper>
);
