/*
 * Renders a line for each available detail of a past order, as a fragment, so that the surrounding
 * card decides the layout. Both history cards spread their whole order into it, and the fields not
 * listed in the props are ignored.
 */
import { DateFormat, DEFAULT_INSTRUMENT_PRECISION, OrderType, useLocale } from '~/design-system';
import { CardSecondaryText } from '../summary-card/cardParts';

type DateValue = number | string | null;

export type OrderDetailsProps = {
  orderType?: OrderType;
  /**
   * Null, undefined and 0 all mean that no line is shown.
   */
  takeProfitPrice?: number | null;
  stopLossPrice?: number | null;
  creationDate?: DateValue;
  /**
   * Not shown for market orders, like `expiryDate`.
   */
  executionDate?: DateValue;
  expiryDate?: DateValue;
  /** Number of decimal places for prices. */
  precision?: number;
};

/** Take profit, stop loss and dates of a past order. Missing values are omitted. */
export function OrderDetails({ precision = DEFAULT_INSTRUMENT_PRECISION, ...order }: OrderDetailsProps) {
  const { lang, num, date } = useLocale();
  const formatTime = (value: DateValue | undefined) => date(value, DateFormat.DateAbrvTime);
  // An order without a type also counts as pending here, so its execution and expiry dates are
  // shown. The `!!` below turns 0 into false, because React Native would otherwise try to render
  // the number outside a text element.
  const isPending = order.orderType !== OrderType.Market;
  return (
    <>
      {!!order.takeProfitPrice && (
        <CardSecondaryText>{`${lang('take_profit')}: ${num(order.takeProfitPrice, precision)}`}</CardSecondaryText>
      )}
      {!!order.stopLossPrice && (
        <CardSecondaryText>{`${lang('stop_loss')}: ${num(order.stopLossPrice, precision)}`}</CardSecondaryText>
      )}
      {!!order.creationDate && (
        <CardSecondaryText>{`${lang('created')}: ${formatTime(order.creationDate)}`}</CardSecondaryText>
      )}
      {isPending && !!order.executionDate && (
        <CardSecondaryText>{`${lang('execution')}: ${formatTime(order.executionDate)}`}</CardSecondaryText>
      )}
      {isPending && !!order.expiryDate && (
        <CardSecondaryText>{`${lang('expiry')}: ${formatTime(order.expiryDate)}`}</CardSecondaryText>
      )}
    </>
  );
}
