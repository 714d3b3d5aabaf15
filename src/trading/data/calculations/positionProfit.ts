import { type TradeDirection } from '../enumerations/trading';
import { type InstrumentDetails } from '../instruments/InstrumentDetails';
import { getClosingPrice } from '../prices/bestPrices';
import { type HomeConversion, type InstrumentPrice } from '../prices/InstrumentPrice';
import { addDecimals, multiplyDecimals } from './decimal';
import { calculateProfitLoss, FALLBACK_PIP_LOCATION } from './pips';
import { getProfitConversionFactor } from './getProfitConversionFactor';

const getConversionFactor = (homeConversion: HomeConversion | undefined, direction: string, profit: number) =>
  getProfitConversionFactor(homeConversion, { isLong: direction === 'LONG', isGain: profit > 0 });

/** Converts a profit or loss to the home currency. Returns it unchanged if there is no valid conversion rate. */
export function getConvertedProfitLoss({
  plInQuote,
  homeConversion,
  direction,
}: {
  plInQuote: number;
  homeConversion: HomeConversion;
  direction: string;
}): number {
  return plInQuote === 0
    ? 0
    : multiplyDecimals(plInQuote, getConversionFactor(homeConversion, direction, plInQuote) ?? 1);
}

type OpenTrade = { direction: TradeDirection; price: number; quantity: number };
type Instrument = Pick<InstrumentDetails, 'contractSize' | 'pipLocation' | 'profitCurrency'>;

export type PositionMetrics = {
  /**
   * Profit or loss in the quote currency, or undefined if there is no closing price. If the instrument is missing, only
   * the sign and the ratio to `entryValue` are meaningful, because the contract size is unknown.
   */
  plInQuote?: number;
  /**
   * Profit or loss in the home currency. Undefined if there is no closing price, the instrument is unknown or the
   * amount can't be converted.
   */
  plInHome?: number;
  /** Opening value of the trade in the quote currency. */
  entryValue: number;
};

/**
 * Calculates an open trade's profit or loss at the current closing price. Without a conversion rate, `plInHome` is
 * undefined, unless the profit is zero, `homeCurrency` is the quote currency or `homeCurrency` is omitted.
 */
export function calculatePositionMetrics(
  { direction, price: entryPrice, quantity }: OpenTrade,
  price: InstrumentPrice,
  instrument?: Instrument,
  homeCurrency?: string,
): PositionMetrics {
  const contractSize = instrument?.contractSize || 1;
  const entryValue = multiplyDecimals(entryPrice, quantity, contractSize);
  const closingPrice = getClosingPrice(direction, price);
  if (closingPrice === undefined) return { entryValue };

  const pipLocation = instrument?.pipLocation ?? FALLBACK_PIP_LOCATION;
  const { profitLoss } = calculateProfitLoss(direction, closingPrice, entryPrice, quantity, contractSize, pipLocation);
  if (!instrument) return { plInQuote: profitLoss, entryValue };
  const isHome = homeCurrency === undefined || homeCurrency === instrument.profitCurrency;
  const factor = getConversionFactor(price.homeConversion, direction, profitLoss) ?? (isHome ? 1 : undefined);
  return {
    plInQuote: profitLoss,
    plInHome: profitLoss === 0 ? 0 : factor && multiplyDecimals(profitLoss, factor),
    entryValue,
  };
}

export type OpenPositionsTotal = {
  /** In the home currency. Undefined if the profit of any trade is unknown. */
  totalProfitLoss?: number;
  /** Calculated in the quote currency, so exchange rates don't affect it. */
  totalProfitLossPercentage?: number;
};

/** Adds up the profit or loss of an instrument's open trades. */
export function calculateOpenPositionsProfitLoss(
  trades: OpenTrade[],
  price?: InstrumentPrice,
  instrument?: Instrument,
  homeCurrency?: string,
): OpenPositionsTotal {
  if (trades.length === 0) return { totalProfitLoss: 0 };
  if (!price) return {};
  const metrics = trades.map((trade) => calculatePositionMetrics(trade, price, instrument, homeCurrency));
  const total = (field: keyof PositionMetrics) => {
    const values = metrics.map((trade) => trade[field]);
    return values.every((value) => value !== undefined) ? addDecimals(...values) : undefined;
  };
  const [plInQuote, entryValue] = [total('plInQuote'), total('entryValue')];
  return {
    totalProfitLoss: total('plInHome'),
    totalProfitLossPercentage: plInQuote !== undefined && entryValue ? (plInQuote / entryValue) * 100 : undefined,
  };
}

export const useCalculateOpenPositionsProfitLoss = calculateOpenPositionsProfitLoss;
