/*
 * Gathers the figures of one instrument into the nested shape that `InstrumentRateProps` uses.
 * Each figure is built on its own from the id and the initial price, and a call returns a new
 * object. `isPriceDelayed` is passed on as it is and doesn't tick.
 */
import {
  askFigure,
  bidFigure,
  dailyMovementFigure,
  highFigure,
  lowFigure,
  percentFigure,
  pipsFigure,
  spreadFigure,
} from '../../components/price-parts/priceFigures';
import { FALLBACK_PIP_LOCATION } from '../../data/calculations/pips';
import { type InstrumentDetails } from '../../data/instruments/InstrumentDetails';
import { type InstrumentPrice } from '../../data/prices/InstrumentPrice';

/**
 * `pipLocation` may be undefined, in which case the fallback is used to work out the spread.
 */
type Instrument = Pick<InstrumentDetails, 'id' | 'pipLocation' | 'isPriceDelayed'>;

/** The properties of a rate row that tick with the price stream; before its first price those of `initialPrice` hold. */
export const liveRate = (
  { id, pipLocation = FALLBACK_PIP_LOCATION, isPriceDelayed }: Instrument,
  initialPrice?: InstrumentPrice,
) => ({
  bid: bidFigure(id, initialPrice),
  ask: askFigure(id, initialPrice),
  spread: spreadFigure(id, pipLocation, initialPrice),
  dailyPriceMovement: dailyMovementFigure(id, initialPrice),
  changes: {
    daily: { pips: pipsFigure(id, initialPrice), percent: percentFigure(id, initialPrice) },
    highLow: { low: lowFigure(id, initialPrice), high: highFigure(id, initialPrice), isPriceDelayed },
  },
});
