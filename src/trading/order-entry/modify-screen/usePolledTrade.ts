import { isNotFoundError } from '../../data/gateway/responseParsers';
import { useLoader } from '../../data/loader/loaders';
import { useTradeDetails } from '../../data/portfolio/useOpenPositions';
import { usePeriodicRefetch } from './usePeriodicRefetch';
import { useRefetchRecord } from './useRefetchRecord';

/** An open trade for a screen that acts on it: freshly loaded, and kept fresh. */
export function usePolledTrade(tradeId: string) {
  const { trade, instrument, loading, isFetching, error, failureCount, refetch } = useTradeDetails(tradeId);
  useLoader(loading);
  usePeriodicRefetch(refetch, Boolean(trade) && !isNotFoundError(error), error);
  const reload = () => void refetch();
  return {
    trade,
    instrument,
    isGone: isNotFoundError(error),
    /** For `Missing`, while the trade isn't there. */
    fallbackProps: { error, isFetching, goneText: 'trade_gone' as const, onRetry: reload },
    /** After a failure: it may have come because the trade isn't any more what it was. */
    reload,
    /** Before a change is sent. */
    refetchRecord: useRefetchRecord({ refetch, failureCount }, isNotFoundError(error)),
  };
}
