import { usePagedRows } from '../../data/portfolio/usePagedRows';
import { PAGINATION_LIMIT } from '../../data/queryCache/pages';
import { createTransactionLoader } from '../activity/createTransactionLoader';

const loadClosedTrades = createTransactionLoader(['MARKET_CLOSE', 'STOP_LOSS', 'TAKE_PROFIT', 'STOP_OUT', 'SPLIT']);

/** Loads the transactions that closed a trade, newest first. */
export const useClosedTrades = (limit = PAGINATION_LIMIT) =>
  usePagedRows(
    (account) => ['portfolio', 'closed-trades', limit, account?.gateway, account?.id, account?.server],
    loadClosedTrades,
    { limit },
  );
