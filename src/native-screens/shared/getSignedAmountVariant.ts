import { TextVariant } from '~/design-system/older';

/** Returns the colour for a signed amount. Values that aren't numbers have the colour of a loss. */
export const getSignedAmountVariant = (value: string | number | undefined) =>
  Number(value) >= 0 ? TextVariant.Success : TextVariant.Error;
