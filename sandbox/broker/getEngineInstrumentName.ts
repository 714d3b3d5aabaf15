/*
 * Joins base and profit currency with an underscore: DE40EUR becomes DE40_EUR, AAPL_CFD.US becomes
 * AAPL.US_USD, and UKOIL becomes UKOIL_USD.
 */
import { type Instrument } from './instruments';

/** Returns a name such as "EUR_USD". */
export function getEngineInstrumentName({ id, profitCurrency }: Pick<Instrument, 'id' | 'profitCurrency'>) {
  const traded = id.replace('_CFD', '');
  const base = traded.endsWith(profitCurrency) ? traded.slice(0, -profitCurrency.length) : traded;
  return `${base}_${profitCurrency}`;
}
