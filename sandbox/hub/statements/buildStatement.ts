import type { AccountBooks } from '../../broker/accountBooks';
import type { Transaction } from '../../broker/records';

export interface StatementRow {
  ticket: string;
  transaction: Transaction;
  /** Balance of the account after the transaction. */
  balance: number;
}

/** Returns the index of the first transaction at or after the given time. Transactions are sorted by time. */
function findFirstIndexFrom(transactions: Transaction[], time: number) {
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
 * Returns the balance after the given number of transactions. Results are cached, because transactions are only ever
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

/** Returns the ID of the journal entry for accounts of the trading engine, and the transaction's ID for others. */
const getTicketNumber = ({ journal }: AccountBooks, { id }: Transaction) =>
  journal?.entryIdsByTransactionId.get(id) ?? id;

/**
 * Returns the transactions of an account from `from` up to, but not including, `to`. The opening balance and all
 * amounts add up to the closing balance, which is the opening balance of the next period. `page` selects some of the
 * rows.
 */
export function buildStatement(books: AccountBooks, from: number, to: number, page = { first: 0, count: Infinity }) {
  const { transactions } = books;
  const [start, end] = [findFirstIndexFrom(transactions, from), findFirstIndexFrom(transactions, to)];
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
