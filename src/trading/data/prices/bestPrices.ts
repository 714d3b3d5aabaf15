import { Side } from '~/design-system';
import { type TradeDirection, TradeDirectionToOppositeSide, TradeDirectionToPembloSide } from '../enumerations/trading';
import { type InstrumentPrice } from './InstrumentPrice';

/** What a seller gets. */
export const bestBid = (price?: InstrumentPrice): number | undefined => price?.bids?.[0]?.price ?? undefined;

/** What a buyer pays. */
export const bestAsk = (price?: InstrumentPrice): number | undefined => price?.offers?.[0]?.price ?? undefined;

/** None where nobody knows the side. */
const priceOnSide = (price: InstrumentPrice | undefined, side?: Side): number | undefined =>
  side && (side === Side.Buy ? bestAsk(price) : bestBid(price));

/** At which a trade of this direction is entered. */
export const entryPriceOf = (direction: TradeDirection, price: InstrumentPrice | undefined) =>
  priceOnSide(price, TradeDirectionToPembloSide[direction]);

/** At which it closes. */
export const closingPriceOf = (direction: TradeDirection, price: InstrumentPrice | undefined) =>
  priceOnSide(price, TradeDirectionToOppositeSide[direction]);
