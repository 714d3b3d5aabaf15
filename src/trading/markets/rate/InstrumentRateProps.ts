import { type PriceMovement, type Side } from '~/design-system';
import { type Live } from '../../screen-kit/live/Figure';

/** The day's lowest and highest price. */
export type HighLow = { low: Live<number>; high: Live<number>; isPriceDelayed: boolean };

/** An instrument with its prices, as lists, tickets and order screens hand it to a row. Figures may tick. */
export interface InstrumentRateProps {
  instrumentName?: string;
  symbol?: string;
  instrumentId?: string;
  /** One image, or two for a pair. */
  icons?: readonly string[];
  bid: Live<number>;
  ask: Live<number>;
  /** In pips. */
  spread?: Live<number>;
  pipLocation: number;
  displayPrecision: number;
  selectedSide?: Side;
  /** Where the last tick went, as long as that is shown. */
  currentPriceMovement?: Live<PriceMovement>;
  dailyPriceMovement?: Live<PriceMovement>;
  changes?: { daily?: { pips?: Live<number>; percent: Live<number> }; highLow?: HighLow };
  marketHalted?: boolean;
  /** Only the look: a press is reported all the same. */
  sellDisabled?: boolean;
  buyDisabled?: boolean;
  /** There is no valid price. */
  hasError?: boolean;
  isFavourite?: boolean;
  onStarPress?: () => void;
  onPricePress: (side: Side) => void;
  testID?: string;
}
