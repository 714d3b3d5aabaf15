/*
 * Draws the card for a closed trade, whichever service supplied it. `ClosedTradeSummary` and
 * `LegacyClosedTradeSummary` adapt their own props, format both prices and hand the remaining
 * fields to `ClosedTradeCard`. Profit, quantity and close date are formatted here instead, with
 * the locale from `useLocale`.
 */
import { DateFormat, DEFAULT_CURRENCY_DECIMALS, type ReasonForClosing, type Side, useLocale } from '~/design-system';
import { CardRow, CardSecondaryText, CardText, CardTitle, ProfitLossText } from '../summary-card/cardParts';
import { MainContainer } from '../summary-card/MainContainer';
import { type DisplayQuantity, formatQuantityWithUnit } from '../summary-card/formatQuantityWithUnit';
import { SideBadge } from '../summary-card/SideBadge';

/** Fields that closed trades from the gateway and from the GraphQL service have in common. */
export type ClosedTrade = {
  /** ID of the closed trade. */
  id: string | number;
  /** ID of the closing transaction. */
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
  /**
   * Prices arrive as finished strings because the callers format them differently: the gateway
   * card omits trailing zeros, while the GraphQL card passes only a precision to `num`.
   */
  openPriceT: string;
  closePriceT: string;
  closeDate?: string | number;
};

/**
 * Optional data is handled per row. The deal ID disappears if it is missing or empty, but the
 * close date keeps its place and shows a dash if it is missing, 0 or an empty string. `profitLoss`
 * is passed on even when undefined.
 */
export function ClosedTradeCard({ instrumentSymbol: symbol, minTradeSize, profitLoss, dealId, ...trade }: Props) {
  const locale = useLocale();
  const { lang, num, date } = locale;
  return (
    <MainContainer testID={trade.testID}>
      <CardRow
        start={<CardTitle>{`${lang(trade.reasonForClosing)} ${trade.instrumentName}`}</CardTitle>}
        end={<ProfitLossText text={num(profitLoss, DEFAULT_CURRENCY_DECIMALS, true)} sign={profitLoss} />}
      />
      <CardRow
        start={
          <>
            <SideBadge side={trade.side} />
            <CardText>{`${formatQuantityWithUnit(trade.quantity, { symbol, minTradeSize }, locale)} @${trade.closePriceT}`}</CardText>
          </>
        }
      />
      <CardRow
        wraps
        start={<CardSecondaryText>{`${lang('open_price')}: ${trade.openPriceT}`}</CardSecondaryText>}
        end={!!dealId && <CardSecondaryText>{`${lang('deal_id')}: ${dealId}`}</CardSecondaryText>}
      />
      <CardRow
        isLast
        wraps
        start={
          <CardSecondaryText>
            {(!!trade.closeDate && date(trade.closeDate, DateFormat.DateAbrvTime)) || '-'}
          </CardSecondaryText>
        }
        end={<CardSecondaryText>{`${lang('ticket')}: ${trade.id}`}</CardSecondaryText>}
      />
    </MainContainer>
  );
}
