import Big from 'big.js';

/** Returns an error message, or undefined if the amount is valid. The amount is undefined if the field is empty. */
export type AmountValidator = (amount: Big | undefined) => string | undefined;

export function findAmountError(checks: readonly AmountValidator[], amount: number | undefined): string | undefined {
  const exact = amount === undefined ? undefined : new Big(amount);
  for (const check of checks) {
    const error = check(exact);
    if (error) return error;
  }
  return undefined;
}
