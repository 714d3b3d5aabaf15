import { QuantityUnit } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { calculateProfitLoss } from '../../data/calculations/pips';
import { TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { type PortfolioTrade } from '../../data/portfolio/records';
import { getClosingPrice } from '../../data/prices/bestPrices';
import { usePrice } from '../../data/prices/usePrices';
import { calculateNetProfit } from './tradeCalculations';
import { VintageTradeSummary, type VintageTradeSummaryProps } from './VintageTradeSummary';

type Props = Partial<VintageTradeSummaryProps> & { trade: PortfolioTrade; instrument?: InstrumentDetails };

/** Card for an open trade in the older design. Updates with the market price. */
export function LiveVintageTradeSummary({ trade, instrument, ...card }: Props) {
  const { id, instrument: symbol, direction, price, quantity, takeProfit, stopLoss } = trade;
  const { name, displayPrecision, minTradeSize, contractSize = 1, pipLocation = 0 } = instrument ?? {};
  const { currency } = useAccount();
  const market = usePrice(symbol);
  const currentPrice = getClosingPrice(direction, market);
  const { profitLoss } = calculateNetProfit(trade, market, instrument, currency);
  const change = currentPrice
    ? calculateProfitLoss(direction, currentPrice, price, quantity, contractSize, pipLocation)
    : undefined;
  return (
    <VintageTradeSummary
      id={id}
      symbol={symbol}
      instrumentName={name ?? symbol}
      side={TradeDirectionToPembloSide[direction]}
      quantity={{ type: QuantityUnit.Lots, value: quantity }}
      openPrice={price}
      currentPrice={currentPrice}
      precision={displayPrecision}
      minTradeSize={minTradeSize}
      profitLoss={profitLoss}
      // The pip size is unknown if the instrument is no longer listed.
      profitLossPips={instrument && change?.profitLossPips}
      profitLossPercentage={change?.profitLossPercentage}
      takeProfitPrice={takeProfit || undefined}
      stopLossPrice={stopLoss || undefined}
      hideTrailingStopPrice
      hideMargin
      {...card}
    />
  );
}
