import { isNotFoundError } from '../../data/gateway/responseParsers';
import { useLoader } from '../../data/loader/loaders';
import { useTradeDetails } from '../../data/portfolio/useOpenPositions';
import { usePeriodicRefetch } from './usePeriodicRefetch';
import { useRefetchRecord } from './useRefetchRecord';

/** Loads an open trade for a screen that modifies or closes it, and keeps it up to date. */
export function usePolledTrade(tradeId: string) {
  const { trade, instrument, loading, isFetching, error, failureCount, refetch } = useTradeDetails(tradeId);
  useLoader(loading);
  usePeriodicRefetch(refetch, Boolean(trade) && !isNotFoundError(error), error);
  const reload = () => void refetch();
  return {
    trade,
    instrument,
    isGone: isNotFoundError(error),
    /** Props for `FormFallbackScreen` while there is no trade. */
    fallbackProps: { error, isFetching, notFoundMessageKey: 'trade_gone' as const, onRetry: reload },
    /** Reloads the trade after a failed request, which may have failed because the trade has changed. */
    reload,
    /** Reloads the trade before a change is sent. */
    refetchRecord: useRefetchRecord({ refetch, failureCount }, isNotFoundError(error)),
  };
}
