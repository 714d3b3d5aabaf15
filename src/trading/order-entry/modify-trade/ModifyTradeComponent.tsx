/*
 * Supplies `ModifyTradeForm` with what the device works out for itself: whether the market is
 * open, the pip value and the trade value. It also picks the header and one of two summaries. No
 * level engine is passed, unlike in `LegacyModifyTrade`.
 */
import { LiveVintageTradeSummary } from '../../components/trade-summary/LiveVintageTradeSummary';
import { TradeDirectionHeader } from '../../components/trade-direction-header/TradeDirectionHeader';
import { useOrderCalculations } from '../../data/calculations/useOrderCalculations';
import { TradeDirectionToPembloSide } from '../../data/enumerations/trading';
import { useFlag } from '../../data/flags/useFlag';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { type PortfolioTrade } from '../../data/portfolio/records';
import { InstrumentTradeSummary } from '../modify-screen/InstrumentTradeSummary';
import { ModifyTradeForm, type ModifyTradeFormProps } from './ModifyTradeForm';

/**
 * Replaces the form's reduced trade with the full records, because the calculations and the
 * summaries take the whole instrument and trade.
 */
type Props = Omit<ModifyTradeFormProps, 'trade'> & {
  trade: { trade: PortfolioTrade; instrument: InstrumentDetails };
  onDisplayInstrumentInfoModal: (props: { symbol: string }) => void;
};

/** Form for changing an open trade, with values calculated on the device. */
export function ModifyTradeComponent({ onDisplayInstrumentInfoModal, ...form }: Props) {
  const { trade, instrument } = form.trade;
  const { direction, price, quantity } = trade;
  const { id: symbol, name } = instrument;
  const isMarketOpen = useIsMarketOpen(symbol);
  // Omits the order type, so that the trade value is based on the opening price.
  const { onePipValue, tradeValue } = useOrderCalculations({
    amount: quantity,
    price,
    side: TradeDirectionToPembloSide[direction],
    instrument,
  });
  // `form` is spread first so that the values calculated here take precedence. `useFlag` is a hook
  // although it stands inside the JSX: it runs on every render, and moving it behind a condition
  // would change the order of hooks.
  return (
    <ModifyTradeForm
      {...form}
      isMarketOpen={isMarketOpen}
      onePipValue={onePipValue}
      tradeValue={tradeValue}
      header={
        <TradeDirectionHeader
          instrumentDisplayName={name}
          isTradeable={isMarketOpen}
          symbol={symbol}
          onCancelPress={form.onNavigationGoBack}
          openInstrumentInfo={() => onDisplayInstrumentInfoModal({ symbol })}
        />
      }
      summary={
        useFlag('currentDesign') ? (
          <InstrumentTradeSummary instrument={instrument} subject={trade} />
        ) : (
          <LiveVintageTradeSummary instrument={instrument} trade={trade} />
        )
      }
    />
  );
}
