import { useRefetchUntilLoaded } from '~/platform/useRefetchUntilLoaded';
import { useHoldingsUpdate, useQuery } from '../../data/graphql/hooks';
import { useTradingStatus } from '../../data/graphql/useTradingStatus';
import { holdingQuery, type SpotHoldingRow } from './holdingQuery';

/**
 * Returns how much of a coin the account holds, with data from the GraphQL service. `holding` is undefined while
 * loading and if the account doesn't hold the coin.
 */
export function useServerHolding(symbol: string): { holding?: SpotHoldingRow } {
  const isHeld = useTradingStatus().holdings.includes(symbol);
  const { data, error, refetch } = useQuery(holdingQuery, { variables: { symbol }, skip: !isHeld });
  useRefetchUntilLoaded(error, refetch);
  useHoldingsUpdate(isHeld ? symbol : undefined);
  return { holding: (isHeld && data?.holding) || undefined };
}
