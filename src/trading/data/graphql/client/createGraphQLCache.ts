import { InMemoryCache } from '@apollo/client';

const keyedBySymbol = { keyFields: ['symbol'] };
/** Merges the fields that different screens have requested for a record without a key. */
const mergeFields = { merge: true };
/** Replaces a cached list with the new result. */
const replaceList = { merge: false };

/** Caches only the latest result of a field whose arguments change with every request. */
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
