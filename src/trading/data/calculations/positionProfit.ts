import { type TradeDirection } from '../enumerations/trading';
import { type InstrumentDetails } from '../instruments/InstrumentDetails';
import { getClosingPrice } from '../prices/bestPrices';
import { type HomeConversion, type InstrumentPrice } from '../prices/InstrumentPrice';
import { addDecimals, multiplyDecimals } from './decimal';
import { calculateProfitLoss, FALLBACK_PIP_LOCATION } from './pips';
import { getProfitConversionFactor } from './getProfitConversionFactor';

const getConversionFactor = (homeConversion: HomeConversion | undefined, direction: string, profit: number) =>
  getProfitConversionFactor(homeConversion, { isLong: direction === 'LONG', isGain: profit > 0 });

/** A profit or loss in the home currency. Without a usable factor it stays as it is. */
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
   * Missing while no price is known at which the trade would close. Without the instrument nobody knows how much a lot
   * is: then only its sign counts, and its share of the entry value.
   */
  plInQuote?: number;
  /** Missing, too, while the amount can't be told in the home currency. */
  plInHome?: number;
  /** What the trade was worth when it was opened, in the quote currency. */
  entryValue: number;
};

/**
 * What an open trade has made, at the price on which it would close.
 * With a home currency given, an amount that can't be converted is left out unless both currencies are the same.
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
  /** In the home currency; missing when one of the trades can't be valued. */
  totalProfitLoss?: number;
  /** Taken in the quote currency, so that exchange rates don't change it. */
  totalProfitLossPercentage?: number;
};

/** The sum over the open trades of one instrument. */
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
