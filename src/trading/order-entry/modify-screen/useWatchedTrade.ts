import { isGone } from '../../data/gateway/answers';
import { useLoader } from '../../data/loader/loaders';
import { useTradeDetails } from '../../data/portfolio/useOpenPositions';
import { useKeepFresh } from './useKeepFresh';
import { useLookAgain } from './useLookAgain';

/** An open trade for a screen that acts on it: freshly loaded, and kept fresh. */
export function useWatchedTrade(tradeId: string) {
  const { trade, instrument, loading, isFetching, error, failureCount, refetch } = useTradeDetails(tradeId);
  useLoader(loading);
  useKeepFresh(refetch, Boolean(trade) && !isGone(error), error);
  const readAgain = () => void refetch();
  return {
    trade,
    instrument,
    isGone: isGone(error),
    /** For `Missing`, while the trade isn't there. */
    missing: { error, isFetching, goneText: 'trade_gone' as const, onRetry: readAgain },
    /** After a failure: it may have come because the trade isn't any more what it was. */
    readAgain,
    /** Before a change is sent. */
    lookAgain: useLookAgain({ refetch, failureCount }, isGone(error)),
  };
}
