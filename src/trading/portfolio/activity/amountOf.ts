import { type PortfolioTransaction } from '../../data/portfolio/records';
import { getAccountTransactionBalanceChange, isAccountTransaction } from '../../data/portfolio/useTransactions';

/** What a booking brought to the account, or took from it. */
export const amountOf = (row: PortfolioTransaction): number =>
  (isAccountTransaction(row) ? getAccountTransactionBalanceChange(row) : row.profit) ?? 0;
