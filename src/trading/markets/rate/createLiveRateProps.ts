/*
 * Bundles the values of one instrument into an object whose fields match those of
 * `InstrumentRateProps`. Each value is created separately from the same id and initial price. The
 * delay flag is copied as a plain boolean, and the halted, error and current movement props are
 * left to the caller.
 */
import {
  createLiveAsk,
  createLiveBid,
  createLiveDailyChangePercent,
  createLiveDailyChangePips,
  createLiveDailyHigh,
  createLiveDailyLow,
  createLiveDailyMovement,
  createLiveSpread,
} from '../../components/price-parts/livePriceValues';
import { FALLBACK_PIP_LOCATION } from '../../data/calculations/pips';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { type InstrumentPrice } from '../../data/prices/InstrumentPrice';

/**
 * An undefined `pipLocation` is replaced by the fallback, which affects the spread alone; the
 * result doesn't contain the location.
 */
type Instrument = Pick<InstrumentDetails, 'id' | 'pipLocation' | 'isPriceDelayed'>;

/** Creates live props for a price row. They fall back to `initialPrice` until the stream has sent a price. */
export const createLiveRateProps = (
  { id, pipLocation = FALLBACK_PIP_LOCATION, isPriceDelayed }: Instrument,
  initialPrice?: InstrumentPrice,
) => ({
  bid: createLiveBid(id, initialPrice),
  ask: createLiveAsk(id, initialPrice),
  spread: createLiveSpread(id, pipLocation, initialPrice),
  dailyPriceMovement: createLiveDailyMovement(id, initialPrice),
  changes: {
    daily: {
      pips: createLiveDailyChangePips(id, initialPrice),
      percent: createLiveDailyChangePercent(id, initialPrice),
    },
    highLow: { low: createLiveDailyLow(id, initialPrice), high: createLiveDailyHigh(id, initialPrice), isPriceDelayed },
  },
});
