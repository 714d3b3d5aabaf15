import {
  DateFormat,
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
import { orderNameKeys, orderStateKeys } from './orderTexts';

type Moment = number | string;

export type HistoryOrderSummaryProps = {
  id: string;
  instrumentName: string;
  /** The instrument's id. */
  symbol?: string;
  side: Side;
  orderType: OrderType;
  status: OrderStatus;
  quantity: DisplayQuantity;
  minTradeSize?: number;
  price?: number;
  /** At which it was filled. */
  executionPrice?: number;
  takeProfitPrice?: number | null;
  stopLossPrice?: number | null;
  creationDate?: Moment | null;
  executionDate?: Moment | null;
  expiryDate?: Moment | null;
  /** Decimals of the prices. */
  precision?: number;
};

/** The record with its figures as texts. */
function useData(order: HistoryOrderSummaryProps) {
  const locale = useLocale();
  const { lang, num, date } = locale;
  const { precision = DEFAULT_INSTRUMENT_PRECISION } = order;
  // An order at the market was filled at its own price.
  const paid = order.orderType === OrderType.Market ? order.price : (order.executionPrice ?? order.price);
  return {
    localizedData: {
      ...order,
      orderTypeT: lang(orderNameKeys[order.orderType]),
      statusT: orderStateKeys[order.status] ? lang(orderStateKeys[order.status]) : '',
      quantityT: quantityLabel(order.quantity, order, locale),
      priceT: num(paid, precision),
      takeProfitPriceT: num(order.takeProfitPrice, precision),
      stopLossPriceT: num(order.stopLossPrice, precision),
      creationDateT: date(order.creationDate, DateFormat.DateAbrvTime),
      executionDateT: date(order.executionDate, DateFormat.DateAbrvTime),
      expiryDateT: date(order.expiryDate, DateFormat.DateAbrvTime),
    },
  };
}

/** An order that has ended, and how. */
export function HistoryOrderSummary(props: HistoryOrderSummaryProps) {
  const { lang } = useLocale();
  const { localizedData: order } = useData(props);
  const isPending = order.orderType !== OrderType.Market;
  return (
    <MainContainer>
      <Line
        start={<Title>{`${order.orderTypeT} ${order.instrumentName} ${order.quantityT}`}</Title>}
        end={<Text size={TextSize.size14}>{order.statusT}</Text>}
      />
      <Line
        start={
          <>
            <SideBadge side={order.side} />
            <Text size={TextSize.size14}>{`@ ${order.priceT || '-'}`}</Text>
          </>
        }
        end={<Detail>{`${lang('ticket')} ${order.id}`}</Detail>}
      />
      {!!order.takeProfitPrice && <Detail>{`${lang('take_profit')}: ${order.takeProfitPriceT}`}</Detail>}
      {!!order.stopLossPrice && <Detail>{`${lang('stop_loss')}: ${order.stopLossPriceT}`}</Detail>}
      {!!order.creationDate && <Detail>{`${lang('created')}: ${order.creationDateT}`}</Detail>}
      {isPending && !!order.executionDate && <Detail>{`${lang('execution')}: ${order.executionDateT}`}</Detail>}
      {isPending && !!order.expiryDate && <Detail>{`${lang('expiry')}: ${order.expiryDateT}`}</Detail>}
    </MainContainer>
  );
}
