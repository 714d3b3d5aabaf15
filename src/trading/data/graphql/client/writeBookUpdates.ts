/*
 * Merges live prices into the cached quote and book of an instrument. The quote is modified first,
 * and its merged values are then used for the book's daily price changes.
 */
import { type ApolloCache } from '@apollo/client';
import { calculateSpread } from '../../calculations/pips';
import { applyBookUpdate, type BookUpdate, calculateDailyPriceChanges, type Quote, quoteFields } from './bookUpdates';

/** Writes price updates to the cache in a single batch, so that components are notified only once per message. */
export const writeBookUpdates = (cache: ApolloCache, updates: readonly BookUpdate[]) =>
  cache.batch({ update: () => updates.forEach((update) => writeBookUpdate(cache, update)) });

function writeBookUpdate(cache: ApolloCache, update: BookUpdate) {
  const { symbol, marketOpen } = update;
  const book = { __typename: 'Book', symbol };
  let quote: Quote | undefined;

  cache.modify({
    id: cache.identify({ __typename: 'QuoteTop', symbol }),
    fields: (value: unknown, { fieldName, readField, toReference }) => {
      // Runs for the first field visited, while the cache still has the old values, and is reused
      // for the others. The merge therefore sees one consistent previous quote.
      quote ??= applyBookUpdate(Object.fromEntries(quoteFields.map((field) => [field, readField(field)])), update);
      if (fieldName !== 'spread') return quote[fieldName as keyof Quote] ?? value;
      // The pip location is stored on the `Book` object, not on the quote. Without it or either
      // price, the old spread stays.
      const pipLocation = readField<number>('pipLocation', toReference(book));
      const { bid, offer } = quote;
      return bid == null || offer == null || pipLocation == null ? value : calculateSpread(offer, bid, pipLocation);
    },
  });

  // If the quote isn't cached, the modifier above never runs, and the daily changes are calculated
  // from the update alone.
  const latestQuote = quote ?? applyBookUpdate({}, update);
  cache.modify({
    id: cache.identify(book),
    fields: {
      marketOpen: (value: unknown) => (marketOpen === undefined ? value : marketOpen),
      dailyPriceChanges: (value: unknown, { readField }) => {
        const pipLocation = readField<number>('pipLocation');
        return pipLocation == null
          ? value
          : { ...(value as object), ...calculateDailyPriceChanges(latestQuote, pipLocation) };
      },
    },
  });
}
