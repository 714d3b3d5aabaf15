import { getLoadedGraphQLClient } from './loadGraphQLClient';

// Hooks of the GraphQL client for screens below a `GraphQLSessionGate`. Their documents are created with `graphql()`.

type GraphQLClientModule = ReturnType<typeof getLoadedGraphQLClient>;

/** Runs a query. Reloads the result on mount if it has changed since it was last loaded. */
export const useQuery: GraphQLClientModule['useQuery'] = (...args) => getLoadedGraphQLClient().useQuery(...args);
/**
 * Loads a list page by page, in the form of a `ListSource`. Reloads it when it is shown again, if it has changed in the
 * meantime.
 */
export const useGraphQLList: GraphQLClientModule['useGraphQLList'] = (...args) =>
  getLoadedGraphQLClient().useGraphQLList(...args);
export const useLazyQuery: GraphQLClientModule['useLazyQuery'] = (...args) =>
  getLoadedGraphQLClient().useLazyQuery(...args);
export const useMutation: GraphQLClientModule['useMutation'] = (...args) =>
  getLoadedGraphQLClient().useMutation(...args);
export const useSubscription: GraphQLClientModule['useSubscription'] = (...args) =>
  getLoadedGraphQLClient().useSubscription(...args);

/** Keeps the cached prices and market states of the given symbols up to date. */
export const useBooksUpdate: GraphQLClientModule['useBooksUpdate'] = (symbols) =>
  getLoadedGraphQLClient().useBooksUpdate(symbols);
/** Keeps the price and profit of the given cached trades up to date. */
export const useTradesUpdate: GraphQLClientModule['useTradesUpdate'] = (...args) =>
  getLoadedGraphQLClient().useTradesUpdate(...args);
/** Keeps the price and distance of the given cached orders up to date. */
export const usePendingOrdersUpdate: GraphQLClientModule['usePendingOrdersUpdate'] = (...args) =>
  getLoadedGraphQLClient().usePendingOrdersUpdate(...args);
/** Keeps the quantity and value of an instrument's cached holding up to date. */
export const useHoldingsUpdate: GraphQLClientModule['useHoldingsUpdate'] = (symbol) =>
  getLoadedGraphQLClient().useHoldingsUpdate(symbol);
