import { InMemoryCache } from '@apollo/client';

const keyedBySymbol = { keyFields: ['symbol'] };
/** A record without a key, of which screens ask for different fields. */
const mergeFields = { merge: true };
/** A list whose latest state is all that counts. */
const replaceList = { merge: false };

/** Of a record that is asked for with ever other arguments, only the last is kept. */
const keepLatest = { keyArgs: false, merge: false } as const;

export const createGraphQLCache = () =>
  new InMemoryCache({
    typePolicies: {
      Instrument: keyedBySymbol,
      Book: keyedBySymbol,
      QuoteTop: keyedBySymbol,
      Underlying: mergeFields,
      DailyPriceChanges: mergeFields,
      Subscription: { fields: { tradesUpdate: replaceList, pendingOrdersUpdate: replaceList, ticket: keepLatest } },
      Query: {
        fields: {
          pendingOrders: replaceList,
          allTrades: replaceList,
          ordersHistoryV5: replaceList,
          activities: replaceList,
          instrumentsByFavourites: replaceList,
          instrumentsByAssetClass: replaceList,
          instruments: replaceList,
        },
      },
    },
  });
