import Big from 'big.js';

/** Says what is wrong with an amount; nothing is the empty field. */
export type AmountValidator = (amount: Big | undefined) => string | undefined;

/** What the first check says that finds something. */
export function findAmountError(checks: readonly AmountValidator[], amount: number | undefined): string | undefined {
  const exact = amount === undefined ? undefined : new Big(amount);
  for (const check of checks) {
    const error = check(exact);
    if (error) return error;
  }
  return undefined;
}
