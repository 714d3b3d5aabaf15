import {
  DEFAULT_INSTRUMENT_PRECISION,
  type OrderStatus,
  OrderType,
  type Side,
  Text,
  TextSize,
  useLocale,
} from '~/design-system';
import { Detail, Line, Title } from '../summary-card/lines';
import { MainContainer } from '../summary-card/MainContainer';
import { type DisplayQuantity, quantityLabel } from '../summary-card/quantityLabel';
import { SideBadge } from '../summary-card/SideBadge';
import { OrderDetails, type OrderDetailsProps } from './OrderDetails';
import { orderStateKeys, orderTypeKeys } from './orderTexts';

export type PastOrder = OrderDetailsProps & {
  id: string;
  instrumentName: string;
  side: Side;
  status: OrderStatus;
  price?: number;
  /** At which it was filled. */
  executionPrice?: number;
};

export type HistoryOrderSummaryProps = PastOrder & {
  /** The instrument's id. */
  symbol?: string;
  quantity: DisplayQuantity;
  minTradeSize?: number;
};

/** What every card of a past order says in the same words. */
export function usePastOrderTexts(order: PastOrder) {
  const { lang, num } = useLocale();
  // An order at the market was filled at its own price.
  const paid = order.orderType === OrderType.Market ? order.price : (order.executionPrice ?? order.price);
  return {
    orderTypeT: `${lang(orderTypeKeys[order.orderType])} ${lang('order')}`,
    statusT: orderStateKeys[order.status] ? lang(orderStateKeys[order.status]) : '',
    priceT: num(paid, order.precision ?? DEFAULT_INSTRUMENT_PRECISION) || '-',
  };
}

/** An order of a margin account that has ended, and how. */
export function HistoryOrderSummary(order: HistoryOrderSummaryProps) {
  const locale = useLocale();
  const { orderTypeT, statusT, priceT } = usePastOrderTexts(order);
  return (
    <MainContainer>
      <Line
        start={<Title>{`${orderTypeT} ${order.instrumentName} ${quantityLabel(order.quantity, order, locale)}`}</Title>}
        end={<Text size={TextSize.size14}>{statusT}</Text>}
      />
      <Line
        start={
          <>
            <SideBadge side={order.side} />
            <Text size={TextSize.size14}>{`@ ${priceT}`}</Text>
          </>
        }
        end={<Detail>{`${locale.lang('ticket')} ${order.id}`}</Detail>}
      />
      <OrderDetails {...order} />
    </MainContainer>
  );
}
