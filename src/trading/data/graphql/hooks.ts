import { getLoadedGraphQLClient } from './loadGraphQLClient';

// GraphQL client hooks for screens below a `GraphQLSessionGate`. Create their documents with `graphql()`.

type GraphQLClientModule = ReturnType<typeof getLoadedGraphQLClient>;

/** Runs a query. Refetches on mount if the cached result is stale. */
export const useQuery: GraphQLClientModule['useQuery'] = (...args) => getLoadedGraphQLClient().useQuery(...args);
/** Loads a paged list as a `ListSource`. Reloads it on mount if it is stale. */
export const useGraphQLList: GraphQLClientModule['useGraphQLList'] = (...args) =>
  getLoadedGraphQLClient().useGraphQLList(...args);
export const useLazyQuery: GraphQLClientModule['useLazyQuery'] = (...args) =>
  getLoadedGraphQLClient().useLazyQuery(...args);
export const useMutation: GraphQLClientModule['useMutation'] = (...args) =>
  getLoadedGraphQLClient().useMutation(...args);
export const useSubscription: GraphQLClientModule['useSubscription'] = (...args) =>
  getLoadedGraphQLClient().useSubscription(...args);

/** Keeps the cached prices and market states for the given symbols up to date. */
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
