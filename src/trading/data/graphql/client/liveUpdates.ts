import { graphql } from '../documents';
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

export function useTradesUpdate(keys: Keys) {
  const ids = listOf(keys);
  useSubscription(tradesUpdateSubscription, { variables: { ids }, skip: ids.length === 0, ignoreResults: true });
}

export function usePendingOrdersUpdate(keys: Keys) {
  const ids = listOf(keys);
  useSubscription(pendingOrdersUpdateSubscription, { variables: { ids }, skip: ids.length === 0, ignoreResults: true });
}
