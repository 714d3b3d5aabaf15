/**
 * Platforms for a new account. HALVIX is 0 and therefore falsy, so compare with undefined instead
 * of testing for truthiness.
 */
export enum AccountPlatform {
  HALVIX = 0,
  MT4 = 1,
  MT5 = 2,
}
