import { useRowPages } from '../../data/portfolio/useRowPages';
import { PAGINATION_LIMIT } from '../../data/queryCache/pages';
import { loadTransactions } from './transactionPages';

const loadAll = loadTransactions();

/** Everything that was booked on the account, the newest first. */
export const useActivityQuery = (limit = PAGINATION_LIMIT) =>
  useRowPages((account) => ['portfolio', 'activity', limit, account?.gateway, account?.id, account?.server], loadAll, {
    limit,
  });
