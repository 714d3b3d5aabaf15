import { type ComponentProps } from 'react';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';
import { useWatchedTrade } from '../modify-screen/useWatchedTrade';
import { Missing } from '../modify-screen/Missing';
import { ReduceTradeComponent } from './ReduceTradeComponent';

type Props = Omit<ComponentProps<typeof ReduceTradeComponent>, 'trade' | 'instrument' | 'isGone'> & { tradeId: string };

/** Closes an open trade in part or whole. */
export function ReduceTrade({ tradeId, onDisplayOrderErrorModal, ...screen }: Props) {
  const { trade, instrument, isGone, missing, readAgain } = useWatchedTrade(tradeId);
  useSubscribeForInstruments(instrument ? [instrument.id] : [], { includeDailyChanges: true }, 'ReduceTrade');
  if (!trade || !instrument)
    return <Missing {...missing} title="reduce_trade" onNavigationGoBack={screen.onNavigationGoBack} />;
  return (
    <ReduceTradeComponent
      {...screen}
      trade={trade}
      instrument={instrument}
      isGone={isGone}
      onDisplayOrderErrorModal={(reason) => {
        readAgain();
        onDisplayOrderErrorModal(reason);
      }}
    />
  );
}
