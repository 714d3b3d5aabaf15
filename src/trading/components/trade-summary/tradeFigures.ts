import { priceToPips } from '~/design-system';
import { calculatePositionMetrics } from '../../data/calculations/positionProfit';
import { sum } from '../../data/calculations/decimal';
import { type TradeDirection } from '../../data/enumerations/trading';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { type InstrumentPrice } from '../../data/prices/InstrumentPrice';
import { priceStore$ } from '../../data/prices/priceStore';
import { type Figure } from '../../screen-kit/live/Figure';

/** An instrument's whole price, to be followed. */
export const priceFigure = (symbol: string): Figure<InstrumentPrice | undefined> => ({
  get: () => priceStore$.get(symbol),
  subscribe: (listener) => priceStore$.subscribe(symbol, '*', listener),
});

/** How far two prices lie apart; nothing while one of them isn't known. */
export const distanceInPips = (from?: number, to?: number, pipLocation?: number): number | undefined =>
  from === undefined || to === undefined || pipLocation === undefined
    ? undefined
    : Math.abs(priceToPips(sum(from, -to), pipLocation));

type Trade = { direction: TradeDirection; price: number; quantity: number };

export type NetProfit = {
  /** In the home currency; missing while it can't be told. */
  profitLoss?: number;
  percentage?: number;
};

/** What a trade would bring if it closed now. */
export function netProfitOf(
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
