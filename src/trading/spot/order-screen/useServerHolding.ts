import { useRefetchUntilLoaded } from '~/platform/useRefetchUntilLoaded';
import { useHoldingsUpdate, useQuery } from '../../data/graphql/hooks';
import { useTradingStatus } from '../../data/graphql/useTradingStatus';
import { holdingQuery, type SpotHoldingRow } from './holdingQuery';

/** What the account holds of a coin, as the GraphQL service tells it; nothing where it holds none. */
export function useServerHolding(symbol: string): { holding?: SpotHoldingRow } {
  const isHeld = useTradingStatus().holdings.includes(symbol);
  const { data, error, refetch } = useQuery(holdingQuery, { variables: { symbol }, skip: !isHeld });
  useRefetchUntilLoaded(error, refetch);
  useHoldingsUpdate(isHeld ? symbol : undefined);
  return { holding: (isHeld && data?.holding) || undefined };
}
