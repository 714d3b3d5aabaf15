import { type ComponentProps } from 'react';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';
import { Missing } from '../modify-screen/Missing';
import { useWatchedTrade } from '../modify-screen/useWatchedTrade';
import { ModifyTradeComponent } from './ModifyTradeComponent';

export type ModifyTradeProps = Omit<ComponentProps<typeof ModifyTradeComponent>, 'trade' | 'isGone' | 'lookAgain'> & {
  tradeId: string;
};

/** Changes the levels of an open trade, or closes it. */
export function ModifyTrade({ tradeId, onDisplayOrderErrorModal, ...screen }: ModifyTradeProps) {
  const { trade, instrument, isGone, missing, readAgain, lookAgain } = useWatchedTrade(tradeId);
  useSubscribeForInstruments(
    instrument ? [instrument.id] : [],
    { includeDailyChanges: true, includeHomeConversions: true },
    'ModifyTrade',
  );
  if (!trade || !instrument)
    return <Missing {...missing} title="modify_trade" onNavigationGoBack={screen.onNavigationGoBack} />;
  return (
    <ModifyTradeComponent
      {...screen}
      trade={{ trade, instrument }}
      isGone={isGone}
      lookAgain={lookAgain}
      onDisplayOrderErrorModal={(reason) => {
        readAgain();
        onDisplayOrderErrorModal(reason);
      }}
    />
  );
}
