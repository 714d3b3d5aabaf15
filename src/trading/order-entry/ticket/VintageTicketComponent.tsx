/*
 * Gathers the data for the older ticket and hands it to `OlderTicket` as one `source` prop. The
 * form store feeds the local validation, and the result is combined there with the instrument, the
 * live prices and a reason for blocking orders. The chart store is shared between the header's tap
 * area and the ticket, so both must get the same instance.
 */
import { useState } from 'react';
import { DEFAULT_INSTRUMENT_PRECISION, Side } from '~/design-system';
import {
  createLiveAsk,
  createLiveBid,
  createLiveDailyHigh,
  createLiveDailyLow,
  createLiveSpread,
} from '../../components/price-parts/livePriceValues';
import { createChartStore } from '../../chart-news-calendar/chart/TicketChartWithLogs';
import { useAccount } from '../../data/account/AccountProvider';
import { FALLBACK_PIP_LOCATION } from '../../data/calculations/pips';
import { formatLongName } from '../../data/formatting/names';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { useIsMarketOpen } from '../../data/instruments/useInstrumentStore';
import { usePriceAsk, usePriceBid } from '../../data/prices/usePrices';
import { LiveOrderHeader } from '../LiveOrderHeader';
import { useLocalOrderValidation } from '../validation/useLocalOrderValidation';
import { ChartLogTapArea } from './ChartLogTapArea';
import { OlderTicket } from './OlderTicket';
import { getSuggestedEntryPrice } from './orderValidationMessages';
import { type TicketProps } from './Ticket';
import { createTicketFormStore, useTicketOrder } from './TicketFormState';

/** Ticket in the older design, with values calculated on the device. */
export function VintageTicketComponent(props: TicketProps & { instrumentDetails: InstrumentDetails }) {
  const { symbol, name, side = Side.Buy, instrumentDetails: instrument } = props;
  const {
    displayPrecision = DEFAULT_INSTRUMENT_PRECISION,
    pipLocation = FALLBACK_PIP_LOCATION,
    isPriceDelayed,
  } = instrument;
  const { closeOnly } = useAccount();
  const isMarketOpen = useIsMarketOpen(symbol);
  // The initialiser runs on the first render only, so the user's input survives price updates. A
  // later change of the `side` prop doesn't reach the store.
  const [formStore$] = useState(() => createTicketFormStore(side));
  const [chartStore$] = useState(createChartStore);
  const form = useTicketOrder(formStore$);
  const { selectedSide, selectedOrderType: orderType, amount, price } = form;
  const order = useLocalOrderValidation({ amount, price, orderType, side: selectedSide, instrument });
  const market = { bid: usePriceBid(symbol), offer: usePriceAsk(symbol) };
  // Built once, so these objects keep their identity while prices move. They hold the symbol, pip
  // location and delay flag of the first render, so showing another symbol needs a new mount.
  const [rate] = useState(() => ({
    bid: createLiveBid(symbol),
    ask: createLiveAsk(symbol),
    spread: createLiveSpread(symbol, pipLocation),
    changes: { highLow: { low: createLiveDailyLow(symbol), high: createLiveDailyHigh(symbol), isPriceDelayed } },
  }));
  // The props are spread first, so the stores, header and source below win over props of the same
  // name. `closeOnly` is tested before the market state: an account that may only close trades
  // gets that reason even while the market is closed.
  return (
    <OlderTicket
      {...props}
      formStore$={formStore$}
      header={
        <ChartLogTapArea chartStore$={chartStore$}>
          <LiveOrderHeader
            symbol={symbol}
            instrumentDisplayName={formatLongName(name)}
            onCancelPress={props.onNavigationGoBack}
            openInstrumentInfo={() => props.onDisplayInstrumentInfoModal({ symbol })}
          />
        </ChartLogTapArea>
      }
      chartStore$={chartStore$}
      source={{
        ...order,
        instrument: { ...instrument, displayPrecision, pipLocation },
        fillType: instrument.fillType?.[0],
        rate: { ...rate, pipLocation, displayPrecision },
        unavailableReason: closeOnly
          ? 'only_close_modified_allowed'
          : isMarketOpen
            ? undefined
            : 'submit_market_closed',
        marketPrice: getSuggestedEntryPrice(form, instrument, market),
      }}
    />
  );
}
