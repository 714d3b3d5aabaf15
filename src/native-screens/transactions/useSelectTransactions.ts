import { useLocale } from '~/design-system/older';
import { type Transactions } from '../engine/useTransactionsQuery';
import { type LocalizedTransaction, localizeTransaction } from './localizeTransaction';

export type TransactionRows = { transactions: LocalizedTransaction[] };

/** Returns a function that converts transactions to list rows in the user's language, oldest first. */
export function useSelectTransactions() {
  const locale = useLocale();
  return {
    select: ({ transactions }: Partial<Transactions>): TransactionRows => ({
      transactions: Object.values(transactions ?? {}).map((transaction) => localizeTransaction(transaction, locale)),
    }),
  };
}
