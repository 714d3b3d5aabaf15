/*
 * Adapts an open trade from the GraphQL service to the row of the older design. The data goes two
 * ways: OlderTradeRow gets what the trade's actions need, and the card that it renders through
 * renderCard gets the prices and profit. The profit figures are passed on as received, not
 * calculated here.
 */
import { QuantityUnit } from '~/design-system';
import { VintageTradeSummary } from '../../components/trade-summary/VintageTradeSummary';
import { type FillType, type TradeDirection, TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { formatLongName, getInstrumentName } from '../../data/formatting/names';
import { OlderTradeRow, type OlderTradeRowProps } from './OlderTradeRow';

/** Open trade from the GraphQL service, including its current profit. */
export type LegacyOpenTrade = {
  id: string;
  direction: TradeDirection;
  quantity: number;
  price: number;
  currentPrice: number;
  profitLoss: number;
  profitLossPips: number;
  profitLossPercentage: number;
  /**
   * Null becomes undefined for the card, here and for stopLoss. A price of 0 would be kept,
   * because ?? replaces only null and undefined.
   */
  takeProfit: number | null;
  stopLoss: number | null;
  /**
   * The row has to render without an instrument too, so each value read from it needs a fallback
   * or must be allowed to be undefined.
   */
  instrument: {
    symbol: string;
    name: string;
    fillType: FillType;
    book: { symbol: string; marketOpen: boolean; displayPrecision: number };
  } | null;
};

type Props = OlderTradeRowProps & { item: LegacyOpenTrade };

/** Row for an open trade from the GraphQL service. */
export function LegacyTrade({ item, ...row }: Props) {
  const { id, direction, quantity, instrument } = item;
  const { symbol = '', fillType } = instrument ?? {};
  const name = getInstrumentName(instrument);
  // Without a book, the market counts as closed and the precision stays undefined.
  const { marketOpen = false, displayPrecision } = instrument?.book ?? {};
  return (
    <OlderTradeRow
      {...row}
      trade={{
        tradeId: id,
        direction,
        quantity,
        symbol,
        instrumentName: name,
        fillType,
        displayPrecision,
      }}
      isMarketOpen={marketOpen}
      renderCard={(cardProps) => (
        <VintageTradeSummary
          {...cardProps}
          id={id}
          symbol={symbol}
          instrumentName={formatLongName(name)}
          side={TradeDirectionToPembloSide[direction]}
          quantity={{ type: QuantityUnit.Lots, value: quantity }}
          openPrice={item.price}
          currentPrice={item.currentPrice}
          precision={displayPrecision}
          profitLoss={item.profitLoss}
          profitLossPips={item.profitLossPips}
          profitLossPercentage={item.profitLossPercentage}
          takeProfitPrice={item.takeProfit ?? undefined}
          stopLossPrice={item.stopLoss ?? undefined}
          hideTrailingStopPrice
          hideMargin
        />
      )}
    />
  );
}
