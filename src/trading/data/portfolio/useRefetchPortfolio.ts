import { type Query, useQueryClient } from '@tanstack/react-query';
import { isNotFoundError } from '../gateway/responseParsers';
import { useGraphQLSession } from '../graphql/GraphQLProvider';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { PAGINATION_LIMIT } from '../queryCache/pages';
import { isPortfolioQuery, refetchMatchingQueries } from '../queryCache/refetchPortfolioQueries';
import { fetchTrades } from './useOpenPositions';
import { fetchOrders } from './usePortfolioOrders';

const hasKeyPart = (names: string[]) => (query: Query) => names.some((name) => query.queryKey.includes(name));

const isOpenPortfolioQuery = hasKeyPart(['openPositions', 'pendingOrder']);
const isFormQuery = hasKeyPart(['tradeDetails', 'order']);

/**
 * Returns a function that reloads the portfolio for `runOrder`. Rejects if the open trades or pending orders can't be
 * loaded, even if no list is visible. Errors in the history are ignored, because they must not prevent users from
 * closing a trade.
 */
export function useRefetchPortfolio(): () => Promise<void> {
  const cache = useQueryClient();
  const account = useGatewayAccount();
  // The older lists and forms use the GraphQL service.
  const session = useGraphQLSession();
  return async () => {
    if (!account) return;
    const refetch = (matches: (query: Query) => boolean, throwOnError = true) =>
      refetchMatchingQueries(cache, (query) => query.queryKey.includes(account.id) && matches(query), { throwOnError });
    const firstPage = { offset: 0, limit: PAGINATION_LIMIT };
    void refetch((query) => isPortfolioQuery(query) && !isOpenPortfolioQuery(query) && !isFormQuery(query), false);
    await Promise.all([
      session?.refetchPortfolio(),
      fetchTrades(account, firstPage),
      fetchOrders(account, 'PENDING', firstPage),
      refetch(isOpenPortfolioQuery),
      refetch(isFormQuery).catch((error: unknown) => {
        // The reload also counts as successful if the trade or order no longer exists.
        if (!isNotFoundError(error)) throw error;
      }),
    ]);
  };
}
