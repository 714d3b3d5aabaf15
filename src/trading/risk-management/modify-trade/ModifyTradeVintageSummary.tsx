/*
 * Combines the record of an open trade with the live price and the account currency, and passes
 * the resulting figures to the summary card. It has no state of its own: a new price re-renders it
 * and the figures are calculated again.
 */
import { QuantityUnit } from '~/design-system';
import { closingPriceOf, netProfitOf } from '../../components/trade-summary/tradeFigures';
import { VintageTradeSummary } from '../../components/trade-summary/VintageTradeSummary';
import { useAccount } from '../../data/account/AccountProvider';
import { calculateProfitLoss } from '../../data/calculations/pips';
import { TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { type PortfolioTrade } from '../../data/portfolio/records';
import { usePrice } from '../../data/prices/usePrices';

type Props = { trade: PortfolioTrade; instrument: InstrumentDetails };

/** The card of an open trade in the older design. */
export function ModifyTradeVintageSummary({ trade, instrument }: Props) {
  const { id, direction, price, quantity, takeProfit, stopLoss } = trade;
  // These defaults replace undefined only; a null would reach the calculation.
  const { contractSize = 1, pipLocation = 0 } = instrument;
  const { currency } = useAccount();
  const market = usePrice(instrument.id);
  // Without a price to close at, the pip calculation below is skipped, and spreading the falsy
  // value adds no props.
  const currentPrice = closingPriceOf(direction, market);
  // This amount is set after the spread below, so it wins over any `profitLoss` that
  // `calculateProfitLoss` returns.
  const { profitLoss } = netProfitOf(trade, market, instrument, currency);
  // A take profit or stop loss of 0 or null becomes undefined, so the card gets no level rather
  // than a price of 0.
  return (
    <VintageTradeSummary
      id={id}
      symbol={instrument.id}
      instrumentName={instrument.name}
      side={TradeDirectionToPembloSide[direction]}
      quantity={{ type: QuantityUnit.Lots, value: quantity }}
      openPrice={price}
      currentPrice={currentPrice}
      precision={instrument.displayPrecision}
      minTradeSize={instrument.minTradeSize}
      {...(currentPrice && calculateProfitLoss(direction, currentPrice, price, quantity, contractSize, pipLocation))}
      profitLoss={profitLoss}
      takeProfitPrice={takeProfit || undefined}
      stopLossPrice={stopLoss || undefined}
      hideTrailingStopPrice
      hideMargin
    />
  );
}
