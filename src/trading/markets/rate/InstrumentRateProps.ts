import { type PriceMovement, type Side } from '~/design-system';
import { type MaybeLive } from '../../screen-kit/live/LiveValue';

export type DailyHighLow = { low: MaybeLive<number>; high: MaybeLive<number>; isPriceDelayed: boolean };

export interface InstrumentRateProps {
  instrumentName?: string;
  symbol?: string;
  instrumentId?: string;
  /** One image, or two for a currency pair. */
  icons?: readonly string[];
  bid: MaybeLive<number>;
  ask: MaybeLive<number>;
  /** In pips. */
  spread?: MaybeLive<number>;
  pipLocation: number;
  displayPrecision: number;
  selectedSide?: Side;
  /** Direction of the last price change, or `PriceMovement.None` once it is no longer highlighted. */
  currentPriceMovement?: MaybeLive<PriceMovement>;
  dailyPriceMovement?: MaybeLive<PriceMovement>;
  changes?: { daily?: { pips?: MaybeLive<number>; percent: MaybeLive<number> }; highLow?: DailyHighLow };
  marketHalted?: boolean;
  /** `sellDisabled` and `buyDisabled` only affect the appearance. `onPricePress` is still called. */
  sellDisabled?: boolean;
  buyDisabled?: boolean;
  /** Whether there is no valid price. */
  hasError?: boolean;
  isFavourite?: boolean;
  onStarPress?: () => void;
  onPricePress: (side: Side) => void;
  testID?: string;
}
