import { usePagedRows } from '../../data/portfolio/usePagedRows';
import { PAGINATION_LIMIT } from '../../data/queryCache/pages';
import { createTransactionLoader } from './createTransactionLoader';

const loadAllTransactions = createTransactionLoader();

/** Loads all types of transactions, newest first. */
export const useActivityQuery = (limit = PAGINATION_LIMIT) =>
  usePagedRows(
    (account) => ['portfolio', 'activity', limit, account?.gateway, account?.id, account?.server],
    loadAllTransactions,
    {
      limit,
    },
  );
