import { Side } from '~/design-system';
import { type TradeDirection, TradeDirectionToOppositeSide, TradeDirectionToPembloSide } from '../enumerations/trading';
import { type InstrumentPrice } from './InstrumentPrice';

/** Returns the price that a seller gets. */
export const getBestBid = (price?: InstrumentPrice): number | undefined => price?.bids?.[0]?.price ?? undefined;

/** Returns the price that a buyer pays. */
export const getBestAsk = (price?: InstrumentPrice): number | undefined => price?.offers?.[0]?.price ?? undefined;

/** Returns undefined if the side is unknown. */
const getPriceForSide = (price: InstrumentPrice | undefined, side?: Side): number | undefined =>
  side && (side === Side.Buy ? getBestAsk(price) : getBestBid(price));

/** Returns the price at which a trade of this direction would be opened. */
export const getEntryPrice = (direction: TradeDirection, price: InstrumentPrice | undefined) =>
  getPriceForSide(price, TradeDirectionToPembloSide[direction]);

/** Returns the price at which a trade of this direction would be closed. */
export const getClosingPrice = (direction: TradeDirection, price: InstrumentPrice | undefined) =>
  getPriceForSide(price, TradeDirectionToOppositeSide[direction]);
