import { LiveVintageTradeSummary } from '../../components/trade-summary/LiveVintageTradeSummary';
import { formatLongName } from '../../data/formatting/names';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { type PortfolioTradeRow } from '../../data/portfolio/records';
import { buildCloseTradeActionConfig } from './closeTradeActionConfig';
import { OlderTradeRow, type OlderTradeRowProps } from './OlderTradeRow';

/** Row for an open trade from the gateway, in the older design. */
export const VintageTrade = ({ item, ...row }: OlderTradeRowProps & { item: PortfolioTradeRow }) => (
  <OlderTradeRow
    {...row}
    trade={buildCloseTradeActionConfig(item)}
    isMarketOpen={useIsMarketOpen(item.instrument)}
    renderCard={(cardProps) => (
      <LiveVintageTradeSummary
        {...cardProps}
        trade={item}
        instrument={item.instrumentDetails}
        instrumentName={formatLongName(item.instrumentName ?? item.instrument)}
      />
    )}
  />
);
