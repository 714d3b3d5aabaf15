import { Side } from '~/design-system';
import { type TradeDirection, TradeDirectionToOppositeSide, TradeDirectionToPembloSide } from '../enumerations/trading';
import { type InstrumentPrice } from './InstrumentPrice';

/** Returns the price that a seller receives. */
export const getBestBid = (price?: InstrumentPrice): number | undefined => price?.bids?.[0]?.price ?? undefined;

/** Returns the price that a buyer pays. */
export const getBestAsk = (price?: InstrumentPrice): number | undefined => price?.offers?.[0]?.price ?? undefined;

/** Returns undefined if the side is unknown. */
const getPriceForSide = (price: InstrumentPrice | undefined, side?: Side): number | undefined =>
  side && (side === Side.Buy ? getBestAsk(price) : getBestBid(price));

/** Returns the price at which a trade in this direction would open. */
export const getEntryPrice = (direction: TradeDirection, price: InstrumentPrice | undefined) =>
  getPriceForSide(price, TradeDirectionToPembloSide[direction]);

/** Returns the price at which a trade in this direction would close. */
export const getClosingPrice = (direction: TradeDirection, price: InstrumentPrice | undefined) =>
  getPriceForSide(price, TradeDirectionToOppositeSide[direction]);
