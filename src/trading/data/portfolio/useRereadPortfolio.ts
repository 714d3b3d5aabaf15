import { useQueryClient } from '@tanstack/react-query';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { PAGINATION_LIMIT } from '../queryCache/pages';
import { readPortfolioAgain } from '../queryCache/readPortfolioAgain';
import { fetchTrades } from './useOpenPositions';
import { fetchOrders } from './usePortfolioOrders';

/** Reads the portfolio again, for `runOrder`. It rejects when that fails, also where no list is on the screen. */
export function useRereadPortfolio(): () => Promise<void> {
  const cache = useQueryClient();
  const account = useGatewayAccount();
  return async () => {
    if (!account) return;
    const firstPage = { offset: 0, limit: PAGINATION_LIMIT };
    await Promise.all([
      fetchTrades(account, firstPage),
      fetchOrders(account, 'PENDING', firstPage),
      readPortfolioAgain(cache, { throwOnError: true }),
    ]);
  };
}
