import { type PriceMovement, type Side } from '~/design-system';
import { type MaybeLive } from '../../screen-kit/live/LiveValue';

/** The day's lowest and highest price. */
export type DailyHighLow = { low: MaybeLive<number>; high: MaybeLive<number>; isPriceDelayed: boolean };

/** An instrument with its prices, as lists, tickets and order screens hand it to a row. Figures may tick. */
export interface InstrumentRateProps {
  instrumentName?: string;
  symbol?: string;
  instrumentId?: string;
  /** One image, or two for a pair. */
  icons?: readonly string[];
  bid: MaybeLive<number>;
  ask: MaybeLive<number>;
  /** In pips. */
  spread?: MaybeLive<number>;
  pipLocation: number;
  displayPrecision: number;
  selectedSide?: Side;
  /** Where the last tick went, as long as that is shown. */
  currentPriceMovement?: MaybeLive<PriceMovement>;
  dailyPriceMovement?: MaybeLive<PriceMovement>;
  changes?: { daily?: { pips?: MaybeLive<number>; percent: MaybeLive<number> }; highLow?: DailyHighLow };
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
