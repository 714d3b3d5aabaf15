import { isGone } from '../../data/gateway/answers';
import { useLoader } from '../../data/loader/loaders';
import { useTradeDetails } from '../../data/portfolio/useOpenPositions';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';
import { useKeepFresh } from './useKeepFresh';

/** An open trade for a screen that acts on it: freshly loaded, kept fresh, and with its prices streamed. */
export function useWatchedTrade(tradeId: string, screen: 'ModifyTrade' | 'ReduceTrade' | 'ModifyRiskManagement') {
  const { trade, instrument, loading, isFetching, error, refetch } = useTradeDetails(tradeId);
  useLoader(loading);
  useKeepFresh(refetch, Boolean(trade) && !isGone(error));
  useSubscribeForInstruments(
    instrument ? [instrument.id] : [],
    { includeDailyChanges: true, includeHomeConversions: screen !== 'ReduceTrade' },
    screen,
  );
  const readAgain = () => void refetch();
  return {
    trade,
    instrument,
    isGone: isGone(error),
    /** For `Missing`, while the trade isn't there. */
    missing: { error, isFetching, goneText: 'trade_gone' as const, onRetry: readAgain },
    /** After a failure: it may have come because the trade isn't any more what it was. */
    readAgain,
  };
}
