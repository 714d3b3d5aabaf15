/*
 * Shows a past order in three parts: type, instrument and quantity next to the status, then side
 * and price next to the ticket number, then the optional details. `useData` merges the formatted
 * strings into the order, so the card and `OrderDetails` read from one object.
 */
import { useLocale } from '~/design-system';
import { CardRow, CardSecondaryText, CardText, CardTitle } from '../summary-card/cardParts';
import { MainContainer } from '../summary-card/MainContainer';
import { type DisplayQuantity, formatQuantityWithUnit } from '../summary-card/formatQuantityWithUnit';
import { SideBadge } from '../summary-card/SideBadge';
import { OrderDetails } from './OrderDetails';
import { type PastOrder, useFormattedPastOrder } from './useFormattedPastOrder';

export type HistoryOrderSummaryProps = PastOrder & {
  /** Instrument ID. */
  symbol?: string;
  quantity: DisplayQuantity;
  /**
   * Passed to `formatQuantityWithUnit` with the rest of the order.
   */
  minTradeSize?: number;
};

/** Returns the order with its formatted values. */
const useData = (order: HistoryOrderSummaryProps) => ({
  localizedData: {
    ...order,
    ...useFormattedPastOrder(order),
    quantityT: formatQuantityWithUnit(order.quantity, order, useLocale()),
  },
});

/** Card for a past order in a margin account. */
export function HistoryOrderSummary(props: HistoryOrderSummaryProps) {
  // `useData` calls hooks, so it must run unconditionally on each render. `statusT` is empty for
  // an unknown status, which leaves the end of the first row blank.
  const { localizedData: order } = useData(props);
  const { lang } = useLocale();
  // A non-breaking space keeps the quantity and its unit on the same line.
  const quantity = order.quantityT.replace(' ', '\u00a0');
  return (
    <MainContainer>
      <CardRow
        start={<CardTitle>{`${order.orderTypeT} ${order.instrumentName} ${quantity}`}</CardTitle>}
        end={<CardText>{order.statusT}</CardText>}
      />
      <CardRow
        wraps
        start={
          <>
            <SideBadge side={order.side} />
            <CardText>{`@ ${order.priceT}`}</CardText>
          </>
        }
        end={<CardSecondaryText>{`${lang('ticket')} ${order.id}`}</CardSecondaryText>}
      />
      <OrderDetails {...order} />
    </MainContainer>
  );
}
