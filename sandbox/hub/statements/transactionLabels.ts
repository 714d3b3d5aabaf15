import type { AccountBooks } from '../../broker/accountBooks';
import type { Transaction } from '../../broker/records';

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

export const getTransactionLabel = ({ type }: Transaction) => types[type];

const tradedInstruments = new WeakMap<AccountBooks, { count: number; instruments: Map<string, string> }>();

/**
 * Returns a trade's instrument, even if the trade has been closed. Results can be cached, because transactions are only
 * ever appended.
 */
function getTradeInstrument(books: AccountBooks, id: string) {
  const cache = tradedInstruments.get(books) ?? { count: 0, instruments: new Map<string, string>() };
  tradedInstruments.set(books, cache);
  for (; cache.count < books.transactions.length; cache.count++) {
    const transaction = books.transactions[cache.count]!;
    if ('tradeId' in transaction) cache.instruments.set(transaction.tradeId, transaction.instrument);
  }
  return cache.instruments.get(id);
}

/** Returns the name of the instrument that a deal, dividend or financing charge refers to. */
export function getTransactionInstrument(books: AccountBooks, transaction: Transaction) {
  const id = 'instrument' in transaction ? transaction.instrument : transaction.ref;
  const instrument = transaction.type === 'FINANCING' ? getTradeInstrument(books, id) : id;
  return instrument !== undefined && books.pricing.has(instrument)
    ? books.pricing.instrument(instrument).name
    : undefined;
}
