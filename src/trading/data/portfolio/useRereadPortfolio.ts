import { type Query, useQueryClient } from '@tanstack/react-query';
import { isGone } from '../gateway/answers';
import { useGraphQLSession } from '../graphql/GraphQLProvider';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { PAGINATION_LIMIT } from '../queryCache/pages';
import { isOfPortfolio, readAgain } from '../queryCache/readPortfolioAgain';
import { fetchTrades } from './useOpenPositions';
import { fetchOrders } from './usePortfolioOrders';

const isNamed = (names: string[]) => (query: Query) => names.some((name) => query.queryKey.includes(name));

const isOpenList = isNamed(['openPositions', 'pendingOrder']);
const isOfForm = isNamed(['tradeDetails', 'order']);

/**
 * Reads the portfolio again, for `runOrder`. It rejects while open trades and orders can't be read, also where no list
 * is on the screen. It doesn't wait for what is past: a broken history must keep nobody from closing a trade.
 */
export function useRereadPortfolio(): () => Promise<void> {
  const cache = useQueryClient();
  const account = useGatewayAccount();
  // The older lists and forms have a back end of their own.
  const session = useGraphQLSession();
  return async () => {
    if (!account) return;
    const read = (isMeant: (query: Query) => boolean, throwOnError = true) =>
      readAgain(cache, (query) => query.queryKey.includes(account.id) && isMeant(query), { throwOnError });
    const firstPage = { offset: 0, limit: PAGINATION_LIMIT };
    void read((query) => isOfPortfolio(query) && !isOpenList(query) && !isOfForm(query), false);
    await Promise.all([
      session?.reread(),
      fetchTrades(account, firstPage),
      fetchOrders(account, 'PENDING', firstPage),
      read(isOpenList),
      read(isOfForm).catch((error: unknown) => {
        // That its trade or order is gone is an answer, too.
        if (!isGone(error)) throw error;
      }),
    ]);
  };
}
