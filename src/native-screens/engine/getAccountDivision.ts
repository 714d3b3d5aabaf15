import { type Division } from '../enumerations';
import { numberOrUndefined } from './decimals';

/** Returns the division of an account. The division's number is the second part of the account ID. */
export const getAccountDivision = (accountID: string): Division | undefined =>
  numberOrUndefined(accountID.split('-')[1]);
