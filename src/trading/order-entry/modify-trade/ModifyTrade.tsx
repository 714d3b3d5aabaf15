/*
 * Loads a trade by polling and hands it to `ModifyTradeComponent`, with a fallback screen until
 * both the trade and its instrument are there. The price subscription starts with an empty list
 * and gains the symbol once the instrument is known.
 */
import { type ComponentProps } from 'react';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';
import { FormFallbackScreen } from '../modify-screen/FormFallbackScreen';
import { usePolledTrade } from '../modify-screen/usePolledTrade';
import { ModifyTradeComponent } from './ModifyTradeComponent';

export type ModifyTradeProps = Omit<
  ComponentProps<typeof ModifyTradeComponent>,
  'trade' | 'isGone' | 'refetchRecord'
> & {
  tradeId: string;
};

/** Screen for closing an open trade or changing its take profit and stop loss. */
export function ModifyTrade({ tradeId, onDisplayOrderErrorModal, ...screen }: ModifyTradeProps) {
  const { trade, instrument, isGone, fallbackProps, reload, refetchRecord } = usePolledTrade(tradeId);
  useSubscribeForInstruments(
    instrument ? [instrument.id] : [],
    { includeDailyChanges: true, includeHomeConversions: true },
    'ModifyTrade',
  );
  // `isGone` isn't checked here, so a closed trade that is still held stays in the form, which
  // shows a notice.
  if (!trade || !instrument)
    return (
      <FormFallbackScreen {...fallbackProps} title="modify_trade" onNavigationGoBack={screen.onNavigationGoBack} />
    );
  return (
    <ModifyTradeComponent
      {...screen}
      trade={{ trade, instrument }}
      isGone={isGone}
      refetchRecord={refetchRecord}
      onDisplayOrderErrorModal={(reason) => {
        reload();
        onDisplayOrderErrorModal(reason);
      }}
    />
  );
}
