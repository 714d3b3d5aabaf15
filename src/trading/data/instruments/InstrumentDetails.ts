import { type OpeningHours } from '~/design-system';
import { type FillType, type ITradeMode } from '../enumerations/trading';

/** Everything that is needed to display and trade an instrument. */
export type InstrumentDetails = {
  /** The symbol. It contains "_CFD." for share CFDs and "_CFD.ETF" for ETF CFDs. */
  id: string;
  name: string;
  /** Asset class. Contains "EQUITY" for share CFDs. */
  category: string;
  /** Number of decimals of a price. */
  displayPrecision?: number;
  /** Exponent of ten for one pip, such as -4 for 0.0001. */
  pipLocation?: number;
  contractSize?: number;
  /** Minimum quantity. Also the step between quantities if `step` is missing. */
  minTradeSize?: number;
  maxTradeSize?: number;
  maxPositionSize?: number;
  /** Minimum distance between the market and the price of a pending order, in pips. */
  minStopDistance?: number;
  step?: number;
  tickSize?: number;
  /** Fill types that market orders may use. The app uses the first one. */
  fillType?: FillType[];
  marketHours: OpeningHours;
  /** Whether the market was open when these details were loaded. For the current state, use `useIsMarketOpen`. */
  marketOpen: boolean;
  isPriceDelayed: boolean;
  tradeMode?: ITradeMode;
  /** The quote currency, in which profits are calculated. */
  profitCurrency?: string;
  /** In percent of the traded value. */
  commission?: number;
  /** Margin rate in percent. The app shows it for both sides. */
  marginInitialSell?: number;
  swapLong?: number;
  swapShort?: number;
  description?: string;
  isin?: string;
  country?: string;
  /** Link to the key information document. */
  kidLink?: string;
  /** URLs of one image, or of two for a currency pair. */
  icons?: string[];
  /** Offset that is added to the expiry time of orders, in milliseconds. */
  expirationTimeOffset?: number;
};

/** Everything that a list row needs to know about an instrument. */
export type ListedInstrument = Pick<
  InstrumentDetails,
  'id' | 'name' | 'category' | 'icons' | 'pipLocation' | 'displayPrecision' | 'isPriceDelayed'
>;
