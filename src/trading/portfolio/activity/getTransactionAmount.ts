import { type PortfolioTransaction } from '../../data/portfolio/records';
import { getAccountTransactionBalanceChange, isAccountTransaction } from '../../data/portfolio/transactions';

/** Returns the amount that a transaction added to the account. Negative if money was deducted. */
export const getTransactionAmount = (row: PortfolioTransaction): number =>
  (isAccountTransaction(row) ? getAccountTransactionBalanceChange(row) : row.profit) ?? 0;
