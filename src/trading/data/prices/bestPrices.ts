import { Side } from '~/design-system';
import { type TradeDirection, TradeDirectionToOppositeSide, TradeDirectionToPembloSide } from '../enumerations/trading';
import { type InstrumentPrice } from './InstrumentPrice';

/** What a seller gets. */
export const getBestBid = (price?: InstrumentPrice): number | undefined => price?.bids?.[0]?.price ?? undefined;

/** What a buyer pays. */
export const getBestAsk = (price?: InstrumentPrice): number | undefined => price?.offers?.[0]?.price ?? undefined;

/** None where nobody knows the side. */
const getPriceForSide = (price: InstrumentPrice | undefined, side?: Side): number | undefined =>
  side && (side === Side.Buy ? getBestAsk(price) : getBestBid(price));

/** At which a trade of this direction is entered. */
export const getEntryPrice = (direction: TradeDirection, price: InstrumentPrice | undefined) =>
  getPriceForSide(price, TradeDirectionToPembloSide[direction]);

/** At which it closes. */
export const getClosingPrice = (direction: TradeDirection, price: InstrumentPrice | undefined) =>
  getPriceForSide(price, TradeDirectionToOppositeSide[direction]);
