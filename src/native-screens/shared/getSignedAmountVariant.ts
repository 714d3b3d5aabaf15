import { TextVariant } from '~/design-system/older';

/** Returns the colour of a signed amount. A value that isn't a number has the colour of a loss. */
export const getSignedAmountVariant = (value: string | number | undefined) =>
  Number(value) >= 0 ? TextVariant.Success : TextVariant.Error;
