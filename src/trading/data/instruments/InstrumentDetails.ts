import { type OpeningHours } from '~/design-system';
import { type FillType, type ITradeMode } from '../enumerations/trading';

export type InstrumentDetails = {
  /** Symbol. Contains "_CFD." for share CFDs and "_CFD.ETF" for ETF CFDs. */
  id: string;
  name: string;
  /** Asset class. Contains "EQUITY" for share CFDs. */
  category: string;
  /** Number of decimal places for prices. */
  displayPrecision?: number;
  /** Exponent of ten for one pip, such as -4 for 0.0001. */
  pipLocation?: number;
  contractSize?: number;
  /** Minimum quantity. Also the quantity increment if `step` is missing. */
  minTradeSize?: number;
  maxTradeSize?: number;
  maxPositionSize?: number;
  /** Minimum distance between the market price and a pending order's price, in pips. */
  minStopDistance?: number;
  step?: number;
  tickSize?: number;
  /** Allowed fill types for market orders. The app uses the first one. */
  fillType?: FillType[];
  marketHours: OpeningHours;
  /** Whether the market was open when these details were loaded. For the current state, use `useIsMarketOpen`. */
  marketOpen: boolean;
  isPriceDelayed: boolean;
  tradeMode?: ITradeMode;
  /** Quote currency, in which profits are calculated. */
  profitCurrency?: string;
  /** As a percentage of the traded value. */
  commission?: number;
  /** Margin rate as a percentage. Shown for both sides. */
  marginInitialSell?: number;
  swapLong?: number;
  swapShort?: number;
  description?: string;
  isin?: string;
  country?: string;
  /** Link to the key information document. */
  kidLink?: string;
  /** One image URL, or two for a currency pair. */
  icons?: string[];
  /** Offset added to order expiry times, in milliseconds. */
  expirationTimeOffset?: number;
};

/** Instrument data for a list row. */
export type ListedInstrument = Pick<
  InstrumentDetails,
  'id' | 'name' | 'category' | 'icons' | 'pipLocation' | 'displayPrecision' | 'isPriceDelayed'
>;
