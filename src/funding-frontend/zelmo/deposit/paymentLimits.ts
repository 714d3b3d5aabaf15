/** Limits per deposit. A maximum of 0 means unlimited. */
export type PaymentLimits = { minimum_amount?: number | null; maximum_amount?: number | null };

export const isWithinPaymentLimits = (amount: number | undefined, limits: PaymentLimits | undefined) =>
  amount !== undefined &&
  limits !== undefined &&
  amount >= (limits.minimum_amount ?? 0) &&
  amount >= 0 &&
  (!limits.maximum_amount || amount <= limits.maximum_amount);
