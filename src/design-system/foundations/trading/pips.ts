import Big from 'big.js';

/** A price distance in pips; a pip is 10 to the power of the pip location. Not a number where one of them is missing. */
export const priceToPips = (distance: number, pipLocation: number): number =>
  Number.isFinite(distance) && Number.isInteger(pipLocation)
    ? new Big(distance).times(new Big(10).pow(-pipLocation)).toNumber()
    : NaN;
