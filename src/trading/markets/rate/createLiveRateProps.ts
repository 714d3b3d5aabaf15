import {
  liveAsk,
  liveBid,
  liveDailyChangePercent,
  liveDailyChangePips,
  liveDailyHigh,
  liveDailyLow,
  liveDailyMovement,
  liveSpread,
} from '../../components/price-parts/livePriceValues';
import { FALLBACK_PIP_LOCATION } from '../../data/calculations/pips';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { type InstrumentPrice } from '../../data/prices/InstrumentPrice';

type Instrument = Pick<InstrumentDetails, 'id' | 'pipLocation' | 'isPriceDelayed'>;

/** Creates live props for a price row. They fall back to `initialPrice` until the stream has sent a price. */
export const createLiveRateProps = (
  { id, pipLocation = FALLBACK_PIP_LOCATION, isPriceDelayed }: Instrument,
  initialPrice?: InstrumentPrice,
) => ({
  bid: liveBid(id, initialPrice),
  ask: liveAsk(id, initialPrice),
  spread: liveSpread(id, pipLocation, initialPrice),
  dailyPriceMovement: liveDailyMovement(id, initialPrice),
  changes: {
    daily: { pips: liveDailyChangePips(id, initialPrice), percent: liveDailyChangePercent(id, initialPrice) },
    highLow: { low: liveDailyLow(id, initialPrice), high: liveDailyHigh(id, initialPrice), isPriceDelayed },
  },
});
