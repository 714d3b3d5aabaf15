import { type ComponentProps } from 'react';
import { QuantityUnit } from '~/design-system';
import { TradeSummary } from '../../components/trade-summary/TradeSummary';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { type PortfolioTrade } from '../../data/portfolio/records';

type Props = Pick<ComponentProps<typeof TradeSummary>, 'isOrderTicket' | 'instrumentName' | 'openPrice'> & {
  instrument: InstrumentDetails;
  /** As it stands, without what the user has entered. */
  subject: Pick<PortfolioTrade, 'direction' | 'quantity' | 'price' | 'takeProfit' | 'stopLoss' | 'swap'>;
};

/** The card of the order or trade that a screen changes. */
export function InstrumentTradeSummary({ instrument, subject, ...card }: Props) {
  const { id: symbol, name, icons, displayPrecision, pipLocation, contractSize, minTradeSize } = instrument;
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
