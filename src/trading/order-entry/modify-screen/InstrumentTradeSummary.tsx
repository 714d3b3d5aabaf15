/*
 * Maps an instrument and the current values of an order or trade to the props of the shared
 * summary card. The market's open state is looked up here by symbol, so callers don't pass it.
 */
import { type ComponentProps } from 'react';
import { QuantityUnit } from '~/design-system';
import { TradeSummary } from '../../components/trade-summary/TradeSummary';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { type PortfolioTrade } from '../../data/portfolio/records';

/**
 * These optional extras come from the caller and are spread last, so a given `instrumentName` or
 * `openPrice` replaces the value derived below, even if it is explicitly undefined.
 */
type Props = Pick<ComponentProps<typeof TradeSummary>, 'isOrderTicket' | 'instrumentName' | 'openPrice'> & {
  instrument: InstrumentDetails;
  /** Current values of the order or trade, without the user's unsaved changes. */
  subject: Pick<PortfolioTrade, 'direction' | 'quantity' | 'price' | 'takeProfit' | 'stopLoss' | 'swap'>;
};

/** Summary card for the order or trade being modified. */
export function InstrumentTradeSummary({ instrument, subject, ...card }: Props) {
  const { id: symbol, name, icons, displayPrecision, pipLocation, contractSize, minTradeSize } = instrument;
  // `subject.price` serves as the open price unless the caller overrides it. Quantities are
  // labelled as lots without conversion.
  return (
    <TradeSummary
      symbol={symbol}
      instrumentName={name}
      instrumentIcons={icons}
      direction={subject.direction}
      quantity={{ type: QuantityUnit.Lots, value: subject.quantity }}
      openPrice={subject.price}
      precision={displayPrecision}
      pipLocation={pipLocation}
      contractSize={contractSize}
      minTradeSize={minTradeSize}
      profitCurrency={instrument.profitCurrency}
      takeProfitPrice={subject.takeProfit}
      stopLossPrice={subject.stopLoss}
      swap={subject.swap}
      isMarketClosed={!useIsMarketOpen(symbol)}
      hideTrailingStopPrice
      {...card}
    />
  );
}
