import { type ComponentProps } from 'react';
import { Spinner, useLocale } from '~/design-system';
import { TradeDirectionHeader } from '../../components/trade-direction-header/TradeDirectionHeader';
import { useLoader } from '../../data/loader/loaders';
import { useTradeDetails } from '../../data/portfolio/useOpenPositions';
import { useSubscribeForInstruments } from '../../data/prices/useSubscribeForInstruments';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { LoadFailed } from '../../frame/navigation/LoadFailed';
import { ReduceTradeForm } from './ReduceTradeForm';

type FormProps = ComponentProps<typeof ReduceTradeForm>;
type Props = Omit<FormProps, 'trade' | 'instrument' | 'isMarketOpen' | 'onRefused' | 'onCancel'> & {
  tradeId: string;
  onNavigationGoBack: () => void;
  onDisplayInstrumentInfoModal: (props: { symbol: string }) => void;
};

/** Closes an open trade in part or whole. */
export function ReduceTrade({ tradeId, onNavigationGoBack, onDisplayInstrumentInfoModal, ...callbacks }: Props) {
  const { lang } = useLocale();
  const { trade, instrument, loading, isFetching, refetch } = useTradeDetails(tradeId);
  useLoader(loading);
  const symbol = instrument?.id ?? '';
  useSubscribeForInstruments(symbol ? [symbol] : [], { includeDailyChanges: true }, 'ReduceTrade');
  const isMarketOpen = useIsMarketOpen(symbol);

  const content = () => {
    if (trade && instrument) {
      return (
        <ReduceTradeForm
          {...callbacks}
          trade={trade}
          instrument={instrument}
          isMarketOpen={isMarketOpen}
          onCancel={onNavigationGoBack}
          onRefused={() => void refetch()}
        />
      );
    }
    return isFetching ? <Spinner /> : <LoadFailed onRetry={() => void refetch()} />;
  };
  return (
    <>
      <TradeDirectionHeader
        title={lang('reduce_trade')}
        instrumentDisplayName={instrument?.name ?? ''}
        isTradeable={isMarketOpen || !instrument}
        symbol={symbol}
        onCancelPress={onNavigationGoBack}
        openInstrumentInfo={() => symbol && onDisplayInstrumentInfoModal({ symbol })}
        direction={trade?.direction}
      />
      {content()}
    </>
  );
}
