import { type Instrument } from './instruments';

/** The engine's own name of an instrument: what is traded, "_" and the currency of its price. */
export function getEngineInstrumentName({ id, profitCurrency }: Pick<Instrument, 'id' | 'profitCurrency'>) {
  const traded = id.replace('_CFD', '');
  const base = traded.endsWith(profitCurrency) ? traded.slice(0, -profitCurrency.length) : traded;
  return `${base}_${profitCurrency}`;
}
