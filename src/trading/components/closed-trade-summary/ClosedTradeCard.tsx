import { DateFormat, DEFAULT_CURRENCY_DECIMALS, type ReasonForClosing, type Side, useLocale } from '~/design-system';
import { Detail, Fact, Figure, Line, Title } from '../summary-card/lines';
import { MainContainer } from '../summary-card/MainContainer';
import { type DisplayQuantity, quantityLabel } from '../summary-card/quantityLabel';
import { SideBadge } from '../summary-card/SideBadge';

/** What the gateway and the GraphQL service call by the same names. */
export type ClosedTrade = {
  /** The closed trade's. */
  id: string | number;
  /** The closing transaction's. */
  dealId?: string;
  instrumentSymbol: string;
  quantity: DisplayQuantity;
  minTradeSize?: number;
  testID?: string;
};

type Props = ClosedTrade & {
  reasonForClosing: ReasonForClosing;
  instrumentName: string;
  profitLoss?: number;
  side: Side;
  openPriceT: string;
  closePriceT: string;
  closeDate?: string | number;
};

/** A closed trade: why and at what price it ended, and what it brought. */
export function ClosedTradeCard({ instrumentSymbol: symbol, minTradeSize, profitLoss, dealId, ...trade }: Props) {
  const locale = useLocale();
  const { lang, num, date } = locale;
  return (
    <MainContainer testID={trade.testID}>
      <Line
        start={<Title>{`${lang(trade.reasonForClosing)} ${trade.instrumentName}`}</Title>}
        end={<Figure text={num(profitLoss, DEFAULT_CURRENCY_DECIMALS, true)} sign={profitLoss} />}
      />
      <Line
        start={
          <>
            <SideBadge side={trade.side} />
            <Fact>{`${quantityLabel(trade.quantity, { symbol, minTradeSize }, locale)} @${trade.closePriceT}`}</Fact>
          </>
        }
      />
      <Line
        wraps
        start={<Detail>{`${lang('open_price')}: ${trade.openPriceT}`}</Detail>}
        end={!!dealId && <Detail>{`${lang('deal_id')}: ${dealId}`}</Detail>}
      />
      <Line
        isLast
        wraps
        start={<Detail>{(!!trade.closeDate && date(trade.closeDate, DateFormat.DateAbrvTime)) || '-'}</Detail>}
        end={<Detail>{`${lang('ticket')}: ${trade.id}`}</Detail>}
      />
    </MainContainer>
  );
}
