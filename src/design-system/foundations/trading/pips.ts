import Big from 'big.js';

/** A price distance in pips; a pip is 10 to the power of the pip location. */
export const priceToPips = (distance: number, pipLocation: number): number =>
  Number.isFinite(distance) ? new Big(distance).times(new Big(10).pow(-pipLocation)).toNumber() : distance;
