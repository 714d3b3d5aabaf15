import Big from 'big.js';
import { priceToPips } from '~/design-system';
import { type TradeDirection } from '../enumerations/trading';
import { addDecimals, multiplyDecimals } from './decimal';

/** Default pip location: the fourth decimal place, as for most currency pairs. */
export const FALLBACK_PIP_LOCATION = -4;

/** Returns the price difference that equals one pip. */
export const getPipsMultiplier = (pipLocation: number): number => new Big(10).pow(pipLocation).toNumber();

/** Adds pips to a price. Negative pips lower it. */
export const calculateAddPipsToPrice = (price: number, pipLocation: number, pips: number): number =>
  addDecimals(price, multiplyDecimals(pips, getPipsMultiplier(pipLocation)));

/**
 * Returns the spread in pips, rounded to two decimal places, or 0 if either price is missing. Doesn't use Big.js,
 * which would be too slow for lists whose prices change frequently.
 */
export const calculateSpread = (ask: number, bid: number, pipLocation: number): number =>
  ask && bid ? Math.round((Math.abs(ask - bid) / 10 ** pipLocation) * 100) / 100 : 0;

export type ProfitLoss = {
  /** In the instrument's quote currency. */
  profitLoss: number;
  profitLossPips: number;
  /** As a percentage of the entry price. */
  profitLossPercentage: number;
};

export function calculateProfitLoss(
  direction: TradeDirection,
  currentPrice: number,
  entryPrice: number,
  quantity: number,
  contractSize: number,
  pipLocation: number,
): ProfitLoss {
  const gain = direction === 'SHORT' ? addDecimals(entryPrice, -currentPrice) : addDecimals(currentPrice, -entryPrice);
  return {
    profitLoss: multiplyDecimals(gain, quantity, contractSize),
    profitLossPips: priceToPips(gain, pipLocation),
    profitLossPercentage: entryPrice === 0 ? 0 : (gain / entryPrice) * 100,
  };
}
