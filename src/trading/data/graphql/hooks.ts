import { loadedClient } from './door';

// The client's hooks under their own names, for screens below a `GraphQLReader`. They take documents of `graphql()`.

type Client = ReturnType<typeof loadedClient>;

/** Reads a document, and again if it has changed while nobody read it. */
export const useQuery: Client['useQuery'] = (...args) => loadedClient().useQuery(...args);
/** Reads a list page by page, as a source for the app's lists. It is read again when it comes back and has changed. */
export const useList: Client['useList'] = (...args) => loadedClient().useList(...args);
export const useLazyQuery: Client['useLazyQuery'] = (...args) => loadedClient().useLazyQuery(...args);
export const useMutation: Client['useMutation'] = (...args) => loadedClient().useMutation(...args);
export const useSubscription: Client['useSubscription'] = (...args) => loadedClient().useSubscription(...args);

/** Keeps the cached prices and market states of the given symbols live. */
export const useBooksUpdate: Client['useBooksUpdate'] = (symbols) => loadedClient().useBooksUpdate(symbols);
/** Keeps price and profit of the given cached trades live. */
export const useTradesUpdate: Client['useTradesUpdate'] = (...args) => loadedClient().useTradesUpdate(...args);
/** Keeps price and distance of the given cached orders live. */
export const usePendingOrdersUpdate: Client['usePendingOrdersUpdate'] = (...args) =>
  loadedClient().usePendingOrdersUpdate(...args);
/** Keeps quantity and value of an instrument's cached holding current. */
export const useHoldingsUpdate: Client['useHoldingsUpdate'] = (symbol) => loadedClient().useHoldingsUpdate(symbol);
