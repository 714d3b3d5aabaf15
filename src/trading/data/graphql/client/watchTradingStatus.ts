import { type ApolloClient } from '@apollo/client';
import { createStore } from 'zustand/vanilla';
import { type Cancel } from '~/platform/clock';
import { graphql } from '../documents';
import { EMPTY_TRADING_STATUS, type StatusUpdate, type TradingStatus } from '../StatusUpdate';
import { parseDocument } from './parseDocument';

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

/**
 * How each part of an update affects the cache. `types` are the affected record types, `removed` is the update's field
 * with the removed IDs, and `selections` are the query fields whose lists become stale.
 */
const cacheEffects = {
  orders: {
    types: ['Order'],
    removed: 'cancelled',
    selections: ['pendingOrders', 'historicalOrder', 'ordersHistory', 'ordersHistoryV5'],
  },
  trades: { types: ['Trade', 'Holding'], removed: 'closed', selections: ['allTrades'] },
  transactions: { types: ['Transaction'], removed: 'deleted', selections: ['closedTrades', 'activities'] },
} as const;

export const portfolioFields = Object.values(cacheEffects).flatMap(({ selections }) => selections);

/** Watches the account's portfolio for changes and invalidates stale cache records. */
export function watchTradingStatus(client: ApolloClient) {
  const status$ = createStore<TradingStatus>(() => EMPTY_TRADING_STATUS);
  const invalidatedSelections = new Set<string>();
  const subscribers = new Set<(update: StatusUpdate) => void>();

  const invalidateSelections = (names: readonly string[]) => {
    for (const name of names) invalidatedSelections.add(name);
  };

  const apply = (update: StatusUpdate) => {
    const getCacheIds = (part: keyof typeof cacheEffects, list: string) => {
      const ids = (update[part] as Record<string, string[]> | null | undefined)?.[list] ?? [];
      return cacheEffects[part].types.flatMap((__typename) =>
        ids.flatMap((id) => client.cache.identify({ __typename, id }) ?? []),
      );
    };
    const modifiedIds = (['orders', 'trades'] as const).flatMap((part) => getCacheIds(part, 'modified'));
    // Keep changed records on the screen until they have been reloaded.
    void client.refetchQueries({
      updateCache: (cache) => {
        for (const [part, { removed, selections }] of Object.entries(cacheEffects)) {
          if (!update[part as keyof typeof cacheEffects]) continue;
          for (const id of getCacheIds(part as keyof typeof cacheEffects, removed)) cache.evict({ id });
          invalidateSelections(selections);
        }
        for (const id of modifiedIds) cache.modify({ id, fields: (_, { INVALIDATE }) => INVALIDATE });
      },
    });
    status$.setState({ trades: update.activeTrades ?? [], holdings: update.activeHoldings ?? [] });
    for (const notify of subscribers) notify(update);
  };

  const subscription = client
    .subscribe({ query: parseDocument(statusUpdateSubscription), fetchPolicy: 'no-cache' })
    .subscribe(({ data }) => {
      if (data?.statusUpdate) apply(data.statusUpdate);
    });

  return {
    status$,
    /** Fields whose cached lists are stale until they are reloaded. */
    invalidatedSelections: invalidatedSelections as ReadonlySet<string>,
    invalidateSelections,
    validateSelections: (names: readonly string[]) => {
      for (const name of names) invalidatedSelections.delete(name);
    },
    /** Calls `notify` with each update. Returns a function that unsubscribes. */
    subscribe: (notify: (update: StatusUpdate) => void): Cancel => {
      subscribers.add(notify);
      return () => void subscribers.delete(notify);
    },
    stop: () => subscription.unsubscribe(),
  };
}

export type TradingStatusWatcher = ReturnType<typeof watchTradingStatus>;
