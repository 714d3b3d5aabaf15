import { priceToPips } from '~/design-system';
import { calculatePositionMetrics } from '../../data/calculations/positionProfit';
import { addDecimals } from '../../data/calculations/decimal';
import { type TradeDirection } from '../../data/enumerations/trading';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { type InstrumentPrice } from '../../data/prices/InstrumentPrice';
import { priceStore$ } from '../../data/prices/priceStore';
import { type LiveValue } from '../../screen-kit/live/LiveValue';

/** Creates a live value that updates when any field of an instrument's price changes. */
export const createLiveInstrumentPrice = (symbol: string): LiveValue<InstrumentPrice | undefined> => ({
  get: () => priceStore$.get(symbol),
  subscribe: (listener) => priceStore$.subscribe(symbol, '*', listener),
});

/** Returns the distance between two prices in pips, or undefined if a value is missing. */
export const getPipsDistance = (from?: number, to?: number, pipLocation?: number): number | undefined =>
  from === undefined || to === undefined || pipLocation === undefined
    ? undefined
    : Math.abs(priceToPips(addDecimals(from, -to), pipLocation));

type Trade = { direction: TradeDirection; price: number; quantity: number };

export type NetProfit = {
  /** Profit or loss in the account currency. Undefined if unknown. */
  profitLoss?: number;
  percentage?: number;
};

/** Calculates the profit or loss as if the trade were closed now. */
export function calculateNetProfit(
  trade: Trade,
  price: InstrumentPrice | undefined,
  instrument: Pick<InstrumentDetails, 'contractSize' | 'pipLocation' | 'profitCurrency'> | undefined,
  homeCurrency: string | undefined,
): NetProfit {
  if (!price) return {};
  const { plInQuote, plInHome, entryValue } = calculatePositionMetrics(trade, price, instrument, homeCurrency ?? '');
  return {
    profitLoss: plInHome,
    percentage: plInQuote === undefined || entryValue === 0 ? undefined : (plInQuote / entryValue) * 100,
  };
}
