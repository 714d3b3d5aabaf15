import { type FieldPolicy, InMemoryCache, type Reference } from '@apollo/client';

const bySymbol = { keyFields: ['symbol'] };

/** A list that is read in pages: each is put behind those before, without the rows that are there already. */
const pages = (keyArgs: string[] | false = false): FieldPolicy<readonly Reference[] | null> => ({
  keyArgs,
  merge(known, page, { args }) {
    if (!args?.offset || !known || !page) return page;
    const refs = new Set(known.map((row) => row.__ref));
    return [...known, ...page.filter((row) => !refs.has(row.__ref))];
  },
});

export const createCache = () =>
  new InMemoryCache({
    typePolicies: {
      Instrument: bySymbol,
      Book: bySymbol,
      QuoteTop: bySymbol,
      Query: {
        fields: {
          allTrades: pages(),
          ordersHistoryV5: pages(),
          activities: pages(),
          instrumentsByFavourites: pages(),
          instrumentsByAssetClass: pages(['assetClass']),
        },
      },
    },
  });
