import { type AccountCardAccount } from './accountCardData';

export const AccountCardMarginBar = (_: AccountCardAccount) => null;
