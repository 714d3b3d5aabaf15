import { type Division } from '../enumerations';
import { numberOrUndefined } from './decimals';

/** The division in an account's id, whose second field is its number. */
export const getAccountDivision = (accountID: string): Division | undefined =>
  numberOrUndefined(accountID.split('-')[1]);
