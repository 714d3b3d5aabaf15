import Big from 'big.js';

/**
 * Converts a price difference to pips. A pip is 10 to the power of `pipLocation`. Returns NaN if either value is
 * missing.
 */
export const priceToPips = (distance: number, pipLocation: number): number =>
  Number.isFinite(distance) && Number.isInteger(pipLocation)
    ? new Big(distance).times(new Big(10).pow(-pipLocation)).toNumber()
    : NaN;
