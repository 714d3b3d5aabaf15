import { type InstrumentPrice } from './InstrumentPrice';

/** What a seller gets. */
export const bestBid = (price?: InstrumentPrice): number | undefined => price?.bids?.[0]?.price ?? undefined;

/** What a buyer pays. */
export const bestAsk = (price?: InstrumentPrice): number | undefined => price?.offers?.[0]?.price ?? undefined;
