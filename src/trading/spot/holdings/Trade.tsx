/*
 * Turns a position from the gateway into a `HoldingRow` with live values. `Trade` derives the
 * values from the live price of the coin and passes each price to `calculateHoldingValues`,
 * together with the position and the account's currency. The calculation itself uses no hooks or
 * state, so it depends only on its arguments.
 */
import { OrderType } from '~/design-system';
import { createCalculatedPriceValue } from '../../components/price-parts/livePriceValues';
import { type HoldingValues } from '../../components/holding-summary/HoldingSummary';
import { useAccount } from '../../data/account/AccountProvider';
import { calculateTradeValue } from '../../data/calculations/marginOrderCalculations';
import { calculatePositionMetrics } from '../../data/calculations/positionProfit';
import { TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { formatLongName } from '../../data/formatting/names';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { type PortfolioTradeRow } from '../../data/portfolio/records';
import { getBestAsk, getBestBid } from '../../data/prices/bestPrices';
import { type InstrumentPrice } from '../../data/prices/InstrumentPrice';
import { getHomeConversion } from '../../data/calculations/getHomeConversion';
import { derive } from '../../screen-kit/live/LiveValue';
import { HoldingRow, type SelectableHoldingProps } from './HoldingRow';

/** Calculates the value and profit of a holding at the given price. */
export function calculateHoldingValues(
  trade: PortfolioTradeRow,
  price: InstrumentPrice | undefined,
  homeCurrency?: string,
): HoldingValues {
  // Without a price, all three values stay undefined instead of becoming 0, which would look like
  // a real amount.
  if (!price) return {};
  const { instrumentDetails: instrument, quantity, direction } = trade;
  const homeConversion = getHomeConversion(price.homeConversion, instrument?.profitCurrency, homeCurrency);
  const { plInQuote, plInHome, entryValue } = calculatePositionMetrics(trade, price, instrument, homeCurrency);
  // The percentage divides the profit in the quote currency, not the converted one, by the entry
  // value: a profit of 50 on an entry value of 2000 gives 2.5. An entry value of 0 or undefined
  // gives undefined, which avoids a division by zero.
  return {
    value: calculateTradeValue({
      amount: quantity,
      orderType: OrderType.Market,
      instrument,
      homeConversion,
      side: TradeDirectionToPembloSide[direction],
      bid: getBestBid(price),
      offer: getBestAsk(price),
    }),
    profitLoss: plInHome,
    profitLossPercentage: plInQuote !== undefined && entryValue ? (plInQuote / entryValue) * 100 : undefined,
  };
}

/** Row for a holding from the gateway, with live values. */
export function Trade({ item, ...rowProps }: SelectableHoldingProps & { item: PortfolioTradeRow }) {
  const { id, instrument: symbol, instrumentName, quantity, takeProfit, stopLoss } = item;
  const { currency } = useAccount();
  // The callback closes over `item` and `currency`, so the values follow the position of the
  // current render as well as the price.
  return (
    <HoldingRow
      {...rowProps}
      holding={{ id, symbol, name: instrumentName ?? formatLongName(symbol), quantity, takeProfit, stopLoss }}
      holdingValues={derive([createCalculatedPriceValue(symbol, (price) => price)], (price) =>
        calculateHoldingValues(item, price, currency),
      )}
      isMarketOpen={useIsMarketOpen(symbol)}
    />
  );
}
