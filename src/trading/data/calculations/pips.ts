import Big from 'big.js';
import { type TradeDirection } from '../enumerations/trading';
import { product, sum } from './decimal';

/** The price distance of one pip. */
export const getPipsMultiplier = (pipLocation: number): number => new Big(10).pow(pipLocation).toNumber();

/** A price distance in pips. */
export const priceToPips = (distance: number, pipLocation: number): number =>
  product(distance, getPipsMultiplier(-pipLocation));

/** The price moved by pips; negative ones move it down. */
export const calculateAddPipsToPrice = (price: number, pipLocation: number, pips: number): number =>
  sum(price, product(pips, getPipsMultiplier(pipLocation)));

/** How far ask and bid lie apart, in pips. */
export const calculateSpread = (ask: number, bid: number, pipLocation: number): number =>
  Math.abs(priceToPips(sum(ask, -bid), pipLocation));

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
  const gain = direction === 'SHORT' ? sum(entryPrice, -currentPrice) : sum(currentPrice, -entryPrice);
  return {
    profitLoss: product(gain, quantity, contractSize),
    profitLossPips: priceToPips(gain, pipLocation),
    profitLossPercentage: entryPrice === 0 ? 0 : (gain / entryPrice) * 100,
  };
}
