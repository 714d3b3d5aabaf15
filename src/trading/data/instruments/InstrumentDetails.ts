import { type OpeningHours } from '~/design-system';
import { type FillType, type ITradeMode } from '../enumerations/trading';

/** What one needs to know of an instrument to show and trade it. */
export type InstrumentDetails = {
  /** The symbol. A share CFD's holds "_CFD.", an ETF CFD's "_CFD.ETF". */
  id: string;
  name: string;
  /** An asset class; one that contains "EQUITY" is a share's. */
  category: string;
  /** Decimals of a price. */
  displayPrecision?: number;
  /** A pip is 10 to this power. */
  pipLocation?: number;
  contractSize?: number;
  /** The smallest quantity, and the step of quantities when `step` is missing. */
  minTradeSize?: number;
  maxTradeSize?: number;
  maxPositionSize?: number;
  /** The smallest distance of pending prices from the market, in pips. */
  minStopDistance?: number;
  step?: number;
  tickSize?: number;
  /** What a market order may ask for; the first one is used. */
  fillType?: FillType[];
  marketHours: OpeningHours;
  /** Whether the market was open when these details were read; `useIsMarketOpen` tells the present state. */
  marketOpen: boolean;
  isPriceDelayed: boolean;
  tradeMode?: ITradeMode;
  /** The quote currency: profits arise in it. */
  profitCurrency?: string;
  /** In percent of the value. */
  commission?: number;
  /** In percent. */
  marginInitialSell?: number;
  swapLong?: number;
  swapShort?: number;
  description?: string;
  isin?: string;
  country?: string;
  /** The key information document. */
  kidLink?: string;
  /** One image, or two for a pair. */
  icons?: string[];
  /** In milliseconds. */
  expirationTimeOffset?: number;
};

/** What a row of a list tells of an instrument. */
export type ListedInstrument = Pick<
  InstrumentDetails,
  'id' | 'name' | 'category' | 'icons' | 'pipLocation' | 'displayPrecision' | 'isPriceDelayed'
>;
