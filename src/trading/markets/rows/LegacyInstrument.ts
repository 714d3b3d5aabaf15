/*
 * Pairs the type of a GraphQL instrument with the fragment that requests its fields. Nothing shown
 * here links the two, so a field added to the type must be added to the fragment as well, or it
 * will be undefined at runtime.
 */
import { type PriceMovement } from '../../data/enumerations/trading';

/** Instrument data from the GraphQL service. `useBooksUpdate` keeps the prices up to date. */
export type LegacyInstrument = {
  symbol: string;
  name: string;
  isPriceDelayed: boolean;
  book: {
    displayPrecision: number;
    pipLocation: number;
    marketOpen: boolean;
    top: {
      bid: number;
      /**
       * Becomes `ask` in the rate row.
       */
      offer: number;
      dailyLow: number;
      dailyHigh: number;
      priceMovement: PriceMovement;
    };
    dailyPriceChanges: { pips: number; percentage: number; dailyPriceMovement: PriceMovement };
  };
};

/**
 * Requests more than the type declares, such as `fillType` and `last`.
 */
export const instrumentsListItemFragment = `
  fragment InstrumentsListItemFragment on Instrument {
    symbol
    name
    isPriceDelayed
    fillType
    expirationTimeOffset
    book {
      symbol
      displayPrecision
      pipLocation
      marketOpen
      top {
        symbol
        bid
        offer
        dailyLow
        dailyHigh
        dailyOpen
        dailyClose
        last
        priceMovement
      }
      dailyPriceChanges {
        pips
        percentage
        dailyPriceMovement
      }
    }
  }
`;
