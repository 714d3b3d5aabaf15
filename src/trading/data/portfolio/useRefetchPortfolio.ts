import { type Query, useQueryClient } from '@tanstack/react-query';
import { isNotFoundError } from '../gateway/responseParsers';
import { useGraphQLSession } from '../graphql/GraphQLProvider';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { PAGINATION_LIMIT } from '../queryCache/pages';
import { isPortfolioQuery, refetchQueries } from '../queryCache/refetchPortfolioQueries';
import { fetchTrades } from './useOpenPositions';
import { fetchOrders } from './usePortfolioOrders';

const hasKeyPart = (names: string[]) => (query: Query) => names.some((name) => query.queryKey.includes(name));

const isOpenPortfolioQuery = hasKeyPart(['openPositions', 'pendingOrder']);
const isFormQuery = hasKeyPart(['tradeDetails', 'order']);

/**
 * Returns a function that reloads the portfolio, for `runOrder`. It rejects if the open trades or pending orders can't
 * be loaded, even if no list is on the screen. It doesn't wait for the history, because an error there must not keep
 * users from closing a trade.
 */
export function useRefetchPortfolio(): () => Promise<void> {
  const cache = useQueryClient();
  const account = useGatewayAccount();
  // The older lists and forms use a different back end.
  const session = useGraphQLSession();
  return async () => {
    if (!account) return;
    const refetch = (matches: (query: Query) => boolean, throwOnError = true) =>
      refetchQueries(cache, (query) => query.queryKey.includes(account.id) && matches(query), { throwOnError });
    const firstPage = { offset: 0, limit: PAGINATION_LIMIT };
    void refetch((query) => isPortfolioQuery(query) && !isOpenPortfolioQuery(query) && !isFormQuery(query), false);
    await Promise.all([
      session?.refetchPortfolio(),
      fetchTrades(account, firstPage),
      fetchOrders(account, 'PENDING', firstPage),
      refetch(isOpenPortfolioQuery),
      refetch(isFormQuery).catch((error: unknown) => {
        // If the trade or order no longer exists, the reload was successful, too.
        if (!isNotFoundError(error)) throw error;
      }),
    ]);
  };
}
