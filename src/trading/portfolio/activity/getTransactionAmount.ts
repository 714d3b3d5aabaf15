import { type PortfolioTransaction } from '../../data/portfolio/records';
import { getAccountTransactionBalanceChange, isAccountTransaction } from '../../data/portfolio/transactions';

/** What a booking brought to the account, or took from it. */
export const getTransactionAmount = (row: PortfolioTransaction): number =>
  (isAccountTransaction(row) ? getAccountTransactionBalanceChange(row) : row.profit) ?? 0;
