import { DateFormat, DEFAULT_INSTRUMENT_PRECISION, OrderType, useLocale } from '~/design-system';
import { Detail } from '../summary-card/lines';

type Moment = number | string | null;

export type OrderDetailsProps = {
  orderType?: OrderType;
  takeProfitPrice?: number | null;
  stopLossPrice?: number | null;
  creationDate?: Moment;
  executionDate?: Moment;
  expiryDate?: Moment;
  /** Decimals of the prices. */
  precision?: number;
};

/** The levels and times of an order that has ended, as far as it has any. */
export function OrderDetails({ precision = DEFAULT_INSTRUMENT_PRECISION, ...order }: OrderDetailsProps) {
  const { lang, num, date } = useLocale();
  const time = (value: Moment | undefined) => date(value, DateFormat.DateAbrvTime);
  const isPending = order.orderType !== OrderType.Market;
  return (
    <>
      {!!order.takeProfitPrice && <Detail>{`${lang('take_profit')}: ${num(order.takeProfitPrice, precision)}`}</Detail>}
      {!!order.stopLossPrice && <Detail>{`${lang('stop_loss')}: ${num(order.stopLossPrice, precision)}`}</Detail>}
      {!!order.creationDate && <Detail>{`${lang('created')}: ${time(order.creationDate)}`}</Detail>}
      {isPending && !!order.executionDate && <Detail>{`${lang('execution')}: ${time(order.executionDate)}`}</Detail>}
      {isPending && !!order.expiryDate && <Detail>{`${lang('expiry')}: ${time(order.expiryDate)}`}</Detail>}
    </>
  );
}
