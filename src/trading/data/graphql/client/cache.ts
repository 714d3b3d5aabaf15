import { type FieldPolicy, InMemoryCache, type Reference } from '@apollo/client';

const bySymbol = { keyFields: ['symbol'] };
/** A record without a key, of which screens ask for different fields. */
const completed = { merge: true };
/** A list whose latest state is all that counts. */
const replaced = { merge: false };

/** Of a record that is asked for with ever other arguments, only the last is kept. */
const latest = { keyArgs: false, merge: false } as const;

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
      Underlying: completed,
      DailyPriceChanges: completed,
      Subscription: { fields: { tradesUpdate: replaced, pendingOrdersUpdate: replaced, ticket: latest } },
      Query: {
        fields: {
          pendingOrders: replaced,
          allTrades: pages(),
          ordersHistoryV5: pages(),
          activities: pages(),
          instrumentsByFavourites: pages(),
          instrumentsByAssetClass: pages(['assetClass']),
        },
      },
    },
  });
