import { InMemoryCache } from '@apollo/client';

const keyedBySymbol = { keyFields: ['symbol'] };
/** For records without a key. Merges the fields requested by different screens. */
const mergeFields = { merge: true };
/** For lists, where a new result replaces the cached one. */
const replaceList = { merge: false };

/** For a record whose arguments change with every request. Only the latest result is cached. */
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
