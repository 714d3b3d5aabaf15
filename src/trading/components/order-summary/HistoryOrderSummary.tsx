import { useLocale } from '~/design-system';
import { Detail, Fact, Line, Title } from '../summary-card/lines';
import { MainContainer } from '../summary-card/MainContainer';
import { type DisplayQuantity, quantityLabel } from '../summary-card/quantityLabel';
import { SideBadge } from '../summary-card/SideBadge';
import { OrderDetails } from './OrderDetails';
import { type PastOrder, usePastOrderTexts } from './usePastOrderTexts';

export type HistoryOrderSummaryProps = PastOrder & {
  /** The instrument's id. */
  symbol?: string;
  quantity: DisplayQuantity;
  minTradeSize?: number;
};

/** The record with its figures as texts. */
const useData = (order: HistoryOrderSummaryProps) => ({
  localizedData: {
    ...order,
    ...usePastOrderTexts(order),
    quantityT: quantityLabel(order.quantity, order, useLocale()),
  },
});

/** An order of a margin account that has ended, and how. */
export function HistoryOrderSummary(props: HistoryOrderSummaryProps) {
  const { localizedData: order } = useData(props);
  const { lang } = useLocale();
  // A long title breaks before the quantity, not within it.
  const quantity = order.quantityT.replace(' ', '\u00a0');
  return (
    <MainContainer>
      <Line
        start={<Title>{`${order.orderTypeT} ${order.instrumentName} ${quantity}`}</Title>}
        end={<Fact>{order.statusT}</Fact>}
      />
      <Line
        wraps
        start={
          <>
            <SideBadge side={order.side} />
            <Fact>{`@ ${order.priceT}`}</Fact>
          </>
        }
        end={<Detail>{`${lang('ticket')} ${order.id}`}</Detail>}
      />
      <OrderDetails {...order} />
    </MainContainer>
  );
}
