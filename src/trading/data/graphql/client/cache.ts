import { InMemoryCache } from '@apollo/client';

const bySymbol = { keyFields: ['symbol'] };
/** A record without a key, of which screens ask for different fields. */
const completed = { merge: true };
/** A list whose latest state is all that counts. */
const replaced = { merge: false };

/** Of a record that is asked for with ever other arguments, only the last is kept. */
const latest = { keyArgs: false, merge: false } as const;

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
          allTrades: replaced,
          ordersHistoryV5: replaced,
          activities: replaced,
          instrumentsByFavourites: replaced,
          instrumentsByAssetClass: replaced,
          instruments: replaced,
        },
      },
    },
  });
