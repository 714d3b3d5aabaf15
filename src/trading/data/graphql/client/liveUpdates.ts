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

type Keys = string | readonly string[] | undefined;

const listOf = (keys: Keys): string[] => (keys === undefined ? [] : typeof keys === 'string' ? [keys] : [...keys]);

/** Prices come too often for the client's own way of storing them, which also couldn't tell which way they moved. */
export function useBooksUpdate(keys: Keys) {
  const symbols = listOf(keys);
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
function useRowsUpdate(text: GraphQLDocument<object, { ids: string[] }>, keys: Keys, readings: number) {
  const ids = listOf(keys);
  const { restart } = useSubscription(text, { variables: { ids }, skip: ids.length === 0, ignoreResults: true });
  const former = useRef(readings);
  const tellAnew = useEffectEvent(() => {
    if (readings !== former.current && ids.length > 0) restart();
    former.current = readings;
  });
  useEffect(() => tellAnew(), [readings]);
}

export const useTradesUpdate = (keys: Keys, readings = 0) => useRowsUpdate(tradesUpdateSubscription, keys, readings);
export const usePendingOrdersUpdate = (keys: Keys, readings = 0) =>
  useRowsUpdate(pendingOrdersUpdateSubscription, keys, readings);
