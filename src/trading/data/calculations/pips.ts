import Big from 'big.js';
import { priceToPips } from '~/design-system';
import { type TradeDirection } from '../enumerations/trading';
import { addDecimals, multiplyDecimals } from './decimal';

/** Of an instrument that names none: the fourth decimal, as with most currency pairs. */
export const FALLBACK_PIP_LOCATION = -4;

/** The price distance of one pip. */
export const getPipsMultiplier = (pipLocation: number): number => new Big(10).pow(pipLocation).toNumber();

/** The price moved by pips; negative ones move it down. */
export const calculateAddPipsToPrice = (price: number, pipLocation: number, pips: number): number =>
  addDecimals(price, multiplyDecimals(pips, getPipsMultiplier(pipLocation)));

/**
 * How far ask and bid lie apart, in pips with two decimals; 0 while one of them is missing. Each tick of a list asks,
 * and decimal arithmetic would take longer than all else that a tick costs.
 */
export const calculateSpread = (ask: number, bid: number, pipLocation: number): number =>
  ask && bid ? Math.round((Math.abs(ask - bid) / 10 ** pipLocation) * 100) / 100 : 0;

export type ProfitLoss = {
  /** In the instrument's quote currency. */
  profitLoss: number;
  profitLossPips: number;
  /** In percent of the entry price. */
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
