import { priceToPips } from '~/design-system';
import { calculatePositionMetrics } from '../../data/calculations/positionProfit';
import { addDecimals } from '../../data/calculations/decimal';
import { type TradeDirection } from '../../data/enumerations/trading';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { type InstrumentPrice } from '../../data/prices/InstrumentPrice';
import { priceStore$ } from '../../data/prices/priceStore';
import { type LiveValue } from '../../screen-kit/live/LiveValue';

/** An instrument's whole price, to be followed. */
export const liveInstrumentPrice = (symbol: string): LiveValue<InstrumentPrice | undefined> => ({
  get: () => priceStore$.get(symbol),
  subscribe: (listener) => priceStore$.subscribe(symbol, '*', listener),
});

/** How far two prices lie apart; nothing while one of them isn't known. */
export const getPipsDistance = (from?: number, to?: number, pipLocation?: number): number | undefined =>
  from === undefined || to === undefined || pipLocation === undefined
    ? undefined
    : Math.abs(priceToPips(addDecimals(from, -to), pipLocation));

type Trade = { direction: TradeDirection; price: number; quantity: number };

export type NetProfit = {
  /** In the home currency; missing while it can't be told. */
  profitLoss?: number;
  percentage?: number;
};

/** What a trade would bring if it closed now. */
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
