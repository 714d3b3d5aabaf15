import { OrderType } from '~/design-system';
import { reckonedFigure } from '../../components/price-parts/priceFigures';
import { type HoldingFigures } from '../../components/holding-summary/HoldingSummary';
import { useAccount } from '../../data/account/AccountProvider';
import { calculateTradeValue } from '../../data/calculations/marginOrder';
import { calculatePositionMetrics } from '../../data/calculations/positionProfit';
import { TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { formatLongName } from '../../data/formatting/names';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { type PortfolioTradeRow } from '../../data/portfolio/records';
import { bestAsk, bestBid } from '../../data/prices/bestPrices';
import { type InstrumentPrice } from '../../data/prices/InstrumentPrice';
import { conversionOf } from '../../data/calculations/conversionOf';
import { derive } from '../../screen-kit/live/Figure';
import { type HoldingPlace, HoldingRow } from './HoldingRow';

/** What a holding is worth at the present price. */
export function holdingFigures(
  trade: PortfolioTradeRow,
  price: InstrumentPrice | undefined,
  homeCurrency?: string,
): HoldingFigures {
  if (!price) return {};
  const { instrumentDetails: instrument, quantity, direction } = trade;
  const homeConversion = conversionOf(price.homeConversion, instrument?.profitCurrency, homeCurrency);
  const { plInQuote, plInHome, entryValue } = calculatePositionMetrics(trade, price, instrument, homeCurrency);
  return {
    value: calculateTradeValue({
      amount: quantity,
      orderType: OrderType.Market,
      instrument,
      homeConversion,
      side: TradeDirectionToPembloSide[direction],
      bid: bestBid(price),
      offer: bestAsk(price),
    }),
    profitLoss: plInHome,
    profitLossPercentage: plInQuote !== undefined && entryValue ? (plInQuote / entryValue) * 100 : undefined,
  };
}

/** A holding as the gateway tells it, with live figures. */
export function Trade({ item, ...place }: HoldingPlace & { item: PortfolioTradeRow }) {
  const { id, instrument: symbol, instrumentName, quantity, takeProfit, stopLoss } = item;
  const { currency } = useAccount();
  return (
    <HoldingRow
      {...place}
      holding={{ id, symbol, name: instrumentName ?? formatLongName(symbol), quantity, takeProfit, stopLoss }}
      figures={derive([reckonedFigure(symbol, (price) => price)], (price) => holdingFigures(item, price, currency))}
      isMarketOpen={useIsMarketOpen(symbol)}
    />
  );
}
