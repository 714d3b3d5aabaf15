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

const toKeyList = (keys: OneOrMoreKeys): string[] =>
  keys === undefined ? [] : typeof keys === 'string' ? [keys] : [...keys];

/** Prices come too often for the client's own way of storing them, which also couldn't tell which way they moved. */
export function useBooksUpdate(keys: OneOrMoreKeys) {
  const symbols = toKeyList(keys);
  useSubscription(booksUpdateSubscription, {
    variables: { symbols },
    skip: symbols.length === 0,
    fetchPolicy: 'no-cache',
    ignoreResults: true,
    onData: ({ client, data: { data } }) => writeBookUpdates(client.cache, data?.booksUpdate ?? []),
  });
}

/**
 * The service tells all at first and then what changes. A list that was slow to read may have brought older figures than
 * those, so after each of its readings all are told anew.
 */
function useRowsSubscription(
  text: GraphQLDocument<object, { ids: string[] }>,
  keys: OneOrMoreKeys,
  fetchCount: number,
) {
  const ids = toKeyList(keys);
  const { restart } = useSubscription(text, { variables: { ids }, skip: ids.length === 0, ignoreResults: true });
  const previousFetchCount = useRef(fetchCount);
  const restartIfRefetched = useEffectEvent(() => {
    if (fetchCount !== previousFetchCount.current && ids.length > 0) restart();
    previousFetchCount.current = fetchCount;
  });
  useEffect(() => restartIfRefetched(), [fetchCount]);
}

export const useTradesUpdate = (keys: OneOrMoreKeys, fetchCount = 0) =>
  useRowsSubscription(tradesUpdateSubscription, keys, fetchCount);
export const usePendingOrdersUpdate = (keys: OneOrMoreKeys, fetchCount = 0) =>
  useRowsSubscription(pendingOrdersUpdateSubscription, keys, fetchCount);
