/*
 * Loads an open trade by its id, keeps it fresh and hands it to the form. While the trade or its
 * instrument is missing, a placeholder with ways to retry and go back takes the form's place. If
 * the trade turns out to be gone while its data is still held, the form stays and is told so
 * through `isGone`.
 */
import { type ComponentProps } from 'react';
import { useLoader } from '../../data/loader/loaders';
import { useTradeDetails } from '../../data/portfolio/useOpenPositions';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';
import { isGone, Missing } from '../screen/Missing';
import { useKeepFresh } from '../screen/useKeepFresh';
import { ModifyTradeComponent } from './ModifyTradeComponent';

export type ModifyTradeProps = Omit<ComponentProps<typeof ModifyTradeComponent>, 'trade' | 'isGone'> & {
  tradeId: string;
};

/** Changes the levels of an open trade, or closes it. */
export function ModifyTrade({ tradeId, onDisplayOrderErrorModal, ...screen }: ModifyTradeProps) {
  const { trade, instrument, loading, isFetching, error, refetch } = useTradeDetails(tradeId);
  useLoader(loading);
  // Needs a loaded trade, and ends once the error says that the trade is gone.
  useKeepFresh(refetch, Boolean(trade) && !isGone(error));
  // Hooks must run on every render, so this stands before the early return and gets an empty list
  // until the instrument is known.
  useSubscribeForInstruments(
    instrument ? [instrument.id] : [],
    { includeDailyChanges: true, includeHomeConversions: true },
    'ModifyTrade',
  );

  if (!trade || !instrument)
    return (
      <Missing
        error={error}
        isFetching={isFetching}
        goneText="trade_gone"
        onRetry={() => void refetch()}
        onNavigationGoBack={screen.onNavigationGoBack}
      />
    );
  return (
    <ModifyTradeComponent
      {...screen}
      trade={{ trade, instrument }}
      isGone={isGone(error)}
      onDisplayOrderErrorModal={(reason) => {
        // The trade may have been refused because it isn't any more what it was.
        void refetch();
        // Doesn't wait for the refetch, so the reason is shown at once.
        onDisplayOrderErrorModal(reason);
      }}
    />
  );
}
