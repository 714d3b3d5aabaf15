/*
 * Listens to the stream of portfolio changes and turns an update into cache work. The listed
 * objects are evicted, the names of the affected root fields are added to a shared set of stale
 * selections, and the active trades and holdings are put in a store before the subscribers are
 * called. Readers take names out of the set with `validateSelections` once they have fetched the
 * fields again. A stream that fails or completes is opened again after a pause.
 */
import { type ApolloClient } from '@apollo/client';
import { createStore } from 'zustand/vanilla';
import { after, type Cancel } from '~/platform/clock';
import { graphql } from '../documents';
import { NO_STATUS, type StatusUpdate, type TradingStatus } from '../StatusUpdate';
import { parsed } from './parsed';

const statusUpdateSubscription = graphql<{ statusUpdate: StatusUpdate | null }>(`
  subscription TradingStatusProvider_StatusUpdateSubscription {
    statusUpdate {
      orders {
        submitted
        cancelled
        modified
      }
      trades {
        opened
        closed
        modified
      }
      transactions {
        added
        deleted
      }
      activeTrades
      activeHoldings
    }
  }
`);

/** What each part of an update makes stale: cached objects by their type, and lists by the field they are read from. */
const parts = {
  orders: { types: ['Order'], selections: ['pendingOrders', 'historicalOrder', 'ordersHistory', 'ordersHistoryV5'] },
  trades: { types: ['Trade', 'Holding'], selections: ['allTrades'] },
  transactions: { types: ['Transaction'], selections: ['closedTrades', 'activities'] },
} as const;

export const portfolioSelections = Object.values(parts).flatMap(({ selections }) => selections);

/**
 * Wait before a new subscription, in milliseconds, so that a server that keeps refusing isn't
 * asked in a tight loop.
 */
const PAUSE_MS = 3000;

/** Follows what changes in the account's portfolio, so that the cache never shows what has gone. */
export function followTradingStatus(client: ApolloClient) {
  const status$ = createStore<TradingStatus>(() => NO_STATUS);
  const invalidatedSelections = new Set<string>();
  const subscribers = new Set<(update: StatusUpdate) => void>();

  const invalidateSelections = (names: readonly string[]) => {
    for (const name of names) invalidatedSelections.add(name);
  };

  const apply = (update: StatusUpdate) => {
    // The batch makes watching queries hear of the evictions once, rather than after each evicted
    // object.
    client.cache.batch({
      update: (cache) => {
        for (const [part, { types, selections }] of Object.entries(parts)) {
          const changes = update[part as keyof typeof parts];
          if (!changes) continue;
          // Takes the IDs from all of a part's lists: `submitted: ['1'], cancelled: ['2']` gives 1
          // and 2. The filter drops values that aren't lists, such as a `__typename` string. For
          // trades, an ID is evicted both as a `Trade` and as a `Holding`.
          for (const id of Object.values<string[] | string>(changes).filter(Array.isArray).flat())
            for (const __typename of types) cache.evict({ id: cache.identify({ __typename, id }) });
          invalidateSelections(selections);
        }
      },
    });
    // An absent list counts as empty, so the store doesn't keep IDs from an earlier update. It is
    // set first, so that subscribers already read the new status.
    status$.setState({ trades: update.activeTrades ?? [], holdings: update.activeHoldings ?? [] });
    for (const tell of subscribers) tell(update);
  };

  let stop: Cancel = () => undefined;
  const follow = () => {
    const again = () => {
      stop = after(PAUSE_MS, follow);
    };
    const subscription = client
      .subscribe({ query: parsed(statusUpdateSubscription), fetchPolicy: 'no-cache' })
      .subscribe({
        next: ({ data }) => {
          if (data?.statusUpdate) apply(data.statusUpdate);
        },
        error: again,
        complete: again,
      });
    stop = () => subscription.unsubscribe();
  };
  follow();

  return {
    status$,
    /** Fields whose cached lists are stale until somebody has read them again. */
    invalidatedSelections: invalidatedSelections as ReadonlySet<string>,
    invalidateSelections,
    validateSelections: (names: readonly string[]) => {
      for (const name of names) invalidatedSelections.delete(name);
    },
    /** Hears of each update until the returned function is called. */
    subscribe: (tell: (update: StatusUpdate) => void): Cancel => {
      subscribers.add(tell);
      return () => void subscribers.delete(tell);
    },
    // Reads the variable at the time of the call, because `stop` changes between ending the
    // subscription and cancelling the pending restart.
    stop: () => stop(),
  };
}
