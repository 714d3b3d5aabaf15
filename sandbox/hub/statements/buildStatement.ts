import type { AccountBooks } from '../../broker/accountBooks';
import type { Transaction } from '../../broker/records';

export interface StatementRow {
  ticket: string;
  transaction: Transaction;
  /** Account balance after this transaction. */
  balance: number;
}

/**
 * Returns the index of the first transaction at or after the given time. Uses a binary search, because transactions are
 * sorted by time.
 */
function findFirstTransactionIndex(transactions: Transaction[], time: number) {
  let [low, high] = [0, transactions.length];
  while (low < high) {
    const middle = (low + high) >> 1;
    if (transactions[middle]!.creationTime < time) low = middle + 1;
    else high = middle;
  }
  return low;
}

interface RunningBalances {
  count: number;
  balances: number[];
}

const runningBalances = new WeakMap<AccountBooks, RunningBalances>();

/**
 * Returns the balance after the first `count` transactions. Results can be cached, because transactions are only ever
 * appended.
 */
function getBalanceAfter(books: AccountBooks, count: number) {
  const running = runningBalances.get(books) ?? { count: 0, balances: [0] };
  for (; running.count < books.transactions.length; running.count++) {
    const { amount } = books.transactions[running.count]!;
    running.balances.push(books.pricing.money(running.balances[running.count]! + amount));
  }
  runningBalances.set(books, running);
  return running.balances[count]!;
}

/** Returns the journal entry ID for trading engine accounts, and the transaction ID for others. */
const getTicketNumber = ({ journal }: AccountBooks, { id }: Transaction) =>
  journal?.entryIdsByTransactionId.get(id) ?? id;

/**
 * Returns an account's transactions from `from` (inclusive) to `to` (exclusive). The opening balance plus all amounts
 * equals the closing balance, which is the next period's opening balance. `page` selects a range of rows.
 */
export function buildStatement(books: AccountBooks, from: number, to: number, page = { first: 0, count: Infinity }) {
  const { transactions } = books;
  const [start, end] = [findFirstTransactionIndex(transactions, from), findFirstTransactionIndex(transactions, to)];
  const first = Math.min(end, start + page.first);
  const visibleTransactions = transactions.slice(first, Math.min(end, first + page.count));
  return {
    opening: getBalanceAfter(books, start),
    closing: getBalanceAfter(books, end),
    total: end - start,
    rows: visibleTransactions.map((transaction, index): StatementRow => ({
      ticket: getTicketNumber(books, transaction),
      transaction,
      balance: getBalanceAfter(books, first + index + 1),
    })),
  };
}
