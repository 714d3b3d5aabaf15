import { getLoadedGraphQLClient } from './loadGraphQLClient';

// The client's hooks under their own names, for screens below a `GraphQLSessionGate`. They take documents of `graphql()`.

type GraphQLClientModule = ReturnType<typeof getLoadedGraphQLClient>;

/** Reads a document, and again if it has changed while nobody read it. */
export const useQuery: GraphQLClientModule['useQuery'] = (...args) => getLoadedGraphQLClient().useQuery(...args);
/** Reads a list page by page, as a source for the app's lists. It is read again when it comes back and has changed. */
export const useGraphQLList: GraphQLClientModule['useGraphQLList'] = (...args) =>
  getLoadedGraphQLClient().useGraphQLList(...args);
export const useLazyQuery: GraphQLClientModule['useLazyQuery'] = (...args) =>
  getLoadedGraphQLClient().useLazyQuery(...args);
export const useMutation: GraphQLClientModule['useMutation'] = (...args) =>
  getLoadedGraphQLClient().useMutation(...args);
export const useSubscription: GraphQLClientModule['useSubscription'] = (...args) =>
  getLoadedGraphQLClient().useSubscription(...args);

/** Keeps the cached prices and market states of the given symbols live. */
export const useBooksUpdate: GraphQLClientModule['useBooksUpdate'] = (symbols) =>
  getLoadedGraphQLClient().useBooksUpdate(symbols);
/** Keeps price and profit of the given cached trades live. */
export const useTradesUpdate: GraphQLClientModule['useTradesUpdate'] = (...args) =>
  getLoadedGraphQLClient().useTradesUpdate(...args);
/** Keeps price and distance of the given cached orders live. */
export const usePendingOrdersUpdate: GraphQLClientModule['usePendingOrdersUpdate'] = (...args) =>
  getLoadedGraphQLClient().usePendingOrdersUpdate(...args);
/** Keeps quantity and value of an instrument's cached holding current. */
export const useHoldingsUpdate: GraphQLClientModule['useHoldingsUpdate'] = (symbol) =>
  getLoadedGraphQLClient().useHoldingsUpdate(symbol);
