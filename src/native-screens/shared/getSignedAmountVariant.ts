import { TextVariant } from '~/design-system/older';

/** The colour of a signed amount: a loss stands out, and what is no number counts as one. */
export const getSignedAmountVariant = (value: string | number | undefined) =>
  Number(value) >= 0 ? TextVariant.Success : TextVariant.Error;
