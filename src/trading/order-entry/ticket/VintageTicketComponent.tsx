import { useState } from 'react';
import { DEFAULT_INSTRUMENT_PRECISION, Side } from '~/design-system';
import { askFigure, bidFigure, highFigure, lowFigure, spreadFigure } from '../../components/price-parts/priceFigures';
import { createChartStore } from '../../chart-news-calendar/chart/TicketChartWithLogs';
import { useAccount } from '../../data/account/AccountProvider';
import { FALLBACK_PIP_LOCATION } from '../../data/calculations/pips';
import { formatLongName } from '../../data/formatting/names';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { usePriceAsk, usePriceBid } from '../../data/prices/usePrices';
import { LiveOrderHeader } from '../LiveOrderHeader';
import { useLocalOrder } from '../validation/useLocalOrder';
import { ChartLogTaps } from './ChartLogTaps';
import { OlderTicket } from './OlderTicket';
import { suggestedEntryPrice } from './orderFaults';
import { type TicketProps } from './Ticket';
import { createTicketForm, useTicketOrder } from './TicketFormState';

/** The ticket in its older design, whose figures are worked out on the device. */
export function VintageTicketComponent(props: TicketProps & { instrumentDetails: InstrumentDetails }) {
  const { symbol, name, side = Side.Buy, instrumentDetails: instrument } = props;
  const {
    displayPrecision = DEFAULT_INSTRUMENT_PRECISION,
    pipLocation = FALLBACK_PIP_LOCATION,
    isPriceDelayed,
  } = instrument;
  const { closeOnly } = useAccount();
  const isMarketOpen = useIsMarketOpen(symbol);
  const [formStore$] = useState(() => createTicketForm(side));
  const [chartStore$] = useState(createChartStore);
  const form = useTicketOrder(formStore$);
  const { selectedSide, selectedOrderType: orderType, amount, price } = form;
  const order = useLocalOrder({ amount, price, orderType, side: selectedSide, instrument });
  const market = { bid: usePriceBid(symbol), offer: usePriceAsk(symbol) };
  const [rate] = useState(() => ({
    bid: bidFigure(symbol),
    ask: askFigure(symbol),
    spread: spreadFigure(symbol, pipLocation),
    changes: { highLow: { low: lowFigure(symbol), high: highFigure(symbol), isPriceDelayed } },
  }));
  return (
    <OlderTicket
      {...props}
      formStore$={formStore$}
      header={
        <ChartLogTaps chartStore$={chartStore$}>
          <LiveOrderHeader
            symbol={symbol}
            instrumentDisplayName={formatLongName(name)}
            onCancelPress={props.onNavigationGoBack}
            openInstrumentInfo={() => props.onDisplayInstrumentInfoModal({ symbol })}
          />
        </ChartLogTaps>
      }
      chartStore$={chartStore$}
      source={{
        ...order,
        instrument: { ...instrument, displayPrecision, pipLocation },
        fillType: instrument.fillType?.[0],
        rate: { ...rate, pipLocation, displayPrecision },
        barrier: closeOnly ? 'only_close_modified_allowed' : isMarketOpen ? undefined : 'submit_market_closed',
        marketPrice: suggestedEntryPrice(form, instrument, market),
      }}
    />
  );
}
