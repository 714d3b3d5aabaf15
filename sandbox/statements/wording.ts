import type { Books } from '../broker/books';
import type { Transaction } from '../broker/records';

const types: Record<Transaction['type'], string> = {
  MARKET_OPEN: 'Open trade',
  MARKET_CLOSE: 'Close trade',
  STOP_LOSS: 'Stop loss',
  TAKE_PROFIT: 'Take profit',
  STOP_OUT: 'Margin closeout',
  DEPOSIT: 'Deposit',
  WITHDRAWAL: 'Withdrawal',
  FINANCING: 'Financing',
  DIVIDEND: 'Dividend',
  CORRECTION: 'Correction',
  BONUS: 'Bonus',
  COMMISSION: 'Commission',
  CREDIT: 'Credit',
  TAX: 'Tax',
};

export const typeOf = ({ type }: Transaction) => types[type];

/** The instrument of a deal or a dividend, and of a trade's financing while the trade is open. */
export function instrumentOf(books: Books, transaction: Transaction) {
  const trade = 'ref' in transaction && books.trades.find(({ id }) => id === transaction.ref);
  const id = 'instrument' in transaction ? transaction.instrument : trade ? trade.instrument : transaction.ref;
  return books.pricing.has(id) ? books.pricing.instrument(id).name : undefined;
}
