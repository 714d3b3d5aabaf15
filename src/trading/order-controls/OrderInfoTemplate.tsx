import { type ReactNode } from 'react';
import { Box, OrderType } from '~/design-system';
import { isMarketOrder } from '../data/calculations/orderUtilities';
import { OrderExpiryContainer, OrderInfoMainWrapper, OrderQuantityContainer } from './orderInfoLayout';

type Props = {
  orderType: OrderType;
  instrumentChart?: ReactNode;
  /** Not for an entry order, whose type can't be chosen. */
  orderTypePicker?: ReactNode;
  orderQuantity?: ReactNode;
  /** Of a market order. */
  orderMargin?: ReactNode;
  /** Of every other order. */
  orderExpiry?: ReactNode;
};

/** Arranges the parts of an order's form for its type. */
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
