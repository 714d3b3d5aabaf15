import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { getInstrumentsService } from '../../data/instruments/InstrumentsService';
import { type PortfolioTransaction } from '../../data/portfolio/records';
import { type LoadRows } from '../../data/portfolio/usePagedRows';
import { fetchTransactions, isAccountTransaction } from '../../data/portfolio/transactions';

/** Transaction with its instrument. Transactions that don't belong to a trade have none. */
export type TransactionRow = PortfolioTransaction & { instrumentDetails?: InstrumentDetails | null };

/**
 * Creates a function that loads a page of transactions and the instruments of their trades. If `types` is omitted, it
 * loads all types.
 */
export const createTransactionLoader =
  (types?: readonly string[]): LoadRows<TransactionRow> =>
  async (account, page) => {
    const transactions = await fetchTransactions(account, { ...page, types });
    const ids = transactions.flatMap((row) => (isAccountTransaction(row) ? [] : (row.instrument ?? [])));
    const details = ids.length > 0 ? await getInstrumentsService(account).getInstruments(ids) : [];
    const byId = new Map(details.map((instrument) => [instrument.id, instrument]));
    const rows = transactions.map((row) =>
      isAccountTransaction(row) ? row : { ...row, instrumentDetails: byId.get(row.instrument ?? '') ?? null },
    );
    return { rows, receivedCount: transactions.length };
  };
