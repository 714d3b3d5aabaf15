/*
 * Keeps prices, trades and pending orders current through subscriptions whose results go into the
 * cache instead of being returned. Book updates bypass Apollo's cache writes and go through
 * writeBookUpdates, while trade and order updates are merged by Apollo into the records with the
 * same id. Components see new values only through queries or lists that read those records.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { graphql, type GraphQLDocument } from '../documents';
import { type BookUpdate } from './bookUpdates';
import { useSubscription } from './clientHooks';
import { writeBookUpdates } from './writeBookUpdates';

const booksUpdateSubscription = graphql<{ booksUpdate: BookUpdate[] | null }, { symbols: string[] }>(`
  subscription BooksUpdateSubscription($symbols: [ID!]!) {
    booksUpdate(symbols: $symbols) {
      symbol
      bid
      offer
      dailyLow
      dailyHigh
      dailyOpen
      dailyClose
      last
      marketOpen
    }
  }
`);
/**
 * The symbol is selected on both the instrument and its book because the cache uses it as their
 * key. Without it, Apollo couldn't write the update.
 */
const tradesUpdateSubscription = graphql<object, { ids: string[] }>(`
  subscription TradesUpdateSubscription($ids: [ID!]!) {
    tradesUpdate(ids: $ids) {
      id
      currentPrice
      profitLoss
      profitLossPips
      profitLossPercentage
      instrument {
        symbol
        book {
          symbol
          marketOpen
        }
      }
    }
  }
`);
const pendingOrdersUpdateSubscription = graphql<object, { ids: string[] }>(`
  subscription PendingOrdersUpdateSubscription($ids: [ID!]!) {
    pendingOrdersUpdate(ids: $ids) {
      id
      currentPrice
      distanceFromCurrentPrice
      instrument {
        symbol
        book {
          symbol
          marketOpen
        }
      }
    }
  }
`);

type OneOrMoreKeys = string | readonly string[] | undefined;

/**
 * The string case comes before the spread, which would split 'ABC' into three letters instead of
 * returning ['ABC'].
 */
const toKeyList = (keys: OneOrMoreKeys): string[] =>
  keys === undefined ? [] : typeof keys === 'string' ? [keys] : [...keys];

/**
 * Writes prices directly to the cache. The client's default handling is too slow for frequent updates and can't
 * determine the price movement.
 */
export function useBooksUpdate(keys: OneOrMoreKeys) {
  const symbols = toKeyList(keys);
  // Apollo compares variables by value, so the new array in each render doesn't restart the
  // subscription.
  useSubscription(booksUpdateSubscription, {
    variables: { symbols },
    skip: symbols.length === 0,
    fetchPolicy: 'no-cache',
    ignoreResults: true,
    onData: ({ client, data: { data } }) => writeBookUpdates(client.cache, data?.booksUpdate ?? []),
  });
}

/**
 * Subscribes to live values for the given rows. The service sends all values once, and then only changes. The
 * subscription restarts after each fetch, because a slow response may have overwritten newer values.
 */
function useRowsSubscription(
  text: GraphQLDocument<object, { ids: string[] }>,
  keys: OneOrMoreKeys,
  fetchCount: number,
) {
  const ids = toKeyList(keys);
  const { restart } = useSubscription(text, { variables: { ids }, skip: ids.length === 0, ignoreResults: true });
  // Starts with the first count, so mounting doesn't restart a subscription that has just begun.
  const previousFetchCount = useRef(fetchCount);
  const restartIfRefetched = useEffectEvent(() => {
    // Apollo throws if a skipped subscription is restarted, hence the check for ids. A count going
    // from 1 to 2 restarts once, and later renders with 2 do nothing.
    if (fetchCount !== previousFetchCount.current && ids.length > 0) restart();
    previousFetchCount.current = fetchCount;
  });
  useEffect(() => restartIfRefetched(), [fetchCount]);
}

/**
 * Callers that leave out the fetch count never trigger a restart, because it stays 0.
 */
export const useTradesUpdate = (keys: OneOrMoreKeys, fetchCount = 0) =>
  useRowsSubscription(tradesUpdateSubscription, keys, fetchCount);
export const usePendingOrdersUpdate = (keys: OneOrMoreKeys, fetchCount = 0) =>
  useRowsSubscription(pendingOrdersUpdateSubscription, keys, fetchCount);
