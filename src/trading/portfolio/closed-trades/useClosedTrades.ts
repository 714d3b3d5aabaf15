import { useRowPages } from '../../data/portfolio/useRowPages';
import { PAGINATION_LIMIT } from '../../data/queryCache/pages';
import { loadTransactions } from '../activity/transactionPages';

const loadClosed = loadTransactions(['MARKET_CLOSE', 'STOP_LOSS', 'TAKE_PROFIT', 'STOP_OUT', 'SPLIT']);

/** The bookings that closed trades, the newest first. */
export const useClosedTrades = (limit = PAGINATION_LIMIT) =>
  useRowPages(
    (account) => ['portfolio', 'closed-trades', limit, account?.gateway, account?.id, account?.server],
    loadClosed,
    { limit },
  );
