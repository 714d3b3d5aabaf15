/** Default decimal places for currencies and instruments that don't specify them. */
export const DEFAULT_CURRENCY_DECIMALS = 2;
export const DEFAULT_INSTRUMENT_PRECISION = 5;
export const DEFAULT_PIPS_DECIMALS = 1;
export const DEFAULT_CRYPTO_PRECISION = 8;
