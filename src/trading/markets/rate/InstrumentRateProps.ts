import { type PriceMovement, type Side } from '~/design-system';

/** The day's lowest and highest price: as texts to show, as numbers to reckon with. */
export type HighLow = { low: string; high: string; lowPrice: number; highPrice: number; isPriceDelayed: boolean };

/** An instrument with its prices, as lists, tickets and order screens hand it to a row. */
export interface InstrumentRateProps {
  instrumentName?: string;
  symbol?: string;
  instrumentId?: string;
  /** One image, or two for a pair. */
  icons?: readonly string[];
  bid: number;
  ask: number;
  /** In pips. */
  spread?: number;
  pipLocation: number;
  displayPrecision: number;
  selectedSide?: Side;
  /** Where the last tick went, as long as that is shown. */
  currentPriceMovement?: PriceMovement;
  dailyPriceMovement?: PriceMovement;
  changes?: { daily?: { pips: number; percent: number }; highLow?: HighLow };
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
