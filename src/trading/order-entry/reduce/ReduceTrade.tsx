/*
 * Loads a trade by polling and shows the form for reducing it, with a fallback screen until both
 * the trade and its instrument are available.
 */
import { type ComponentProps } from 'react';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';
import { usePolledTrade } from '../modify-screen/usePolledTrade';
import { FormFallbackScreen } from '../modify-screen/FormFallbackScreen';
import { ReduceTradeComponent } from './ReduceTradeComponent';

type Props = Omit<ComponentProps<typeof ReduceTradeComponent>, 'trade' | 'instrument' | 'isGone'> & { tradeId: string };

/** Screen for closing all or part of an open trade. */
export function ReduceTrade({ tradeId, onDisplayOrderErrorModal, ...screen }: Props) {
  const { trade, instrument, isGone, fallbackProps, reload } = usePolledTrade(tradeId);
  // Called before the early return, as hooks must run in the same order on every render. The list
  // stays empty until the instrument is known.
  useSubscribeForInstruments(instrument ? [instrument.id] : [], { includeDailyChanges: true }, 'ReduceTrade');
  if (!trade || !instrument)
    return (
      <FormFallbackScreen {...fallbackProps} title="reduce_trade" onNavigationGoBack={screen.onNavigationGoBack} />
    );
  return (
    <ReduceTradeComponent
      {...screen}
      trade={trade}
      instrument={instrument}
      isGone={isGone}
      onDisplayOrderErrorModal={(reason) => {
        // Requests the trade again, since an error may mean that it has changed.
        reload();
        onDisplayOrderErrorModal(reason);
      }}
    />
  );
}
