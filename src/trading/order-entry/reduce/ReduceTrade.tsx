import { type ComponentProps } from 'react';
import { useLocale } from '~/design-system';
import { TradeDirectionHeader } from '../../components/trade-direction-header/TradeDirectionHeader';
import { useLoader } from '../../data/loader/loaders';
import { useTradeDetails } from '../../data/portfolio/useOpenPositions';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { isGone, Missing } from '../../risk-management/screen/Missing';
import { ReduceTradeForm } from './ReduceTradeForm';

type FormProps = ComponentProps<typeof ReduceTradeForm>;
type Props = Omit<FormProps, 'trade' | 'instrument' | 'isMarketOpen' | 'isGone' | 'onRefused' | 'onCancel'> & {
  tradeId: string;
  onNavigationGoBack: () => void;
  onDisplayInstrumentInfoModal: (props: { symbol: string }) => void;
};

/** Closes an open trade in part or whole. */
export function ReduceTrade({ tradeId, onNavigationGoBack, onDisplayInstrumentInfoModal, ...callbacks }: Props) {
  const { lang } = useLocale();
  const { trade, instrument, loading, isFetching, error, refetch } = useTradeDetails(tradeId);
  useLoader(loading);
  const symbol = instrument?.id ?? '';
  useSubscribeForInstruments(symbol ? [symbol] : [], { includeDailyChanges: true }, 'ReduceTrade');
  const isMarketOpen = useIsMarketOpen(symbol);

  if (!trade || !instrument)
    return (
      <Missing
        error={error}
        isFetching={isFetching}
        goneText="trade_gone"
        onRetry={() => void refetch()}
        onNavigationGoBack={onNavigationGoBack}
      />
    );
  return (
    <>
      <TradeDirectionHeader
        title={lang('reduce_trade')}
        instrumentDisplayName={instrument.name}
        isTradeable={isMarketOpen}
        symbol={symbol}
        onCancelPress={onNavigationGoBack}
        openInstrumentInfo={() => onDisplayInstrumentInfoModal({ symbol })}
        direction={trade.direction}
      />
      <ReduceTradeForm
        {...callbacks}
        trade={trade}
        instrument={instrument}
        isMarketOpen={isMarketOpen}
        isGone={isGone(error)}
        onCancel={onNavigationGoBack}
        // The trade may have been refused because it isn't any more what it was.
        onRefused={() => void refetch()}
      />
    </>
  );
}
