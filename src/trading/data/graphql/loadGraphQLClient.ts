import type * as client from './client';

type GraphQLClientModule = typeof client;

let loadedModule: GraphQLClientModule | undefined;

/**
 * Loads the GraphQL client. The client is large, so nothing else may import it or its packages. Otherwise every screen
 * would load them at startup.
 */
export async function loadGraphQLClient(): Promise<GraphQLClientModule> {
  loadedModule ??= await import('./client');
  return loadedModule;
}

/**
 * Returns the client for hooks of screens below a `GraphQLSessionGate`, which renders them only after the client has
 * loaded.
 */
export function getLoadedGraphQLClient(): GraphQLClientModule {
  if (!loadedModule) throw new Error('GraphQL is read without a GraphQLSessionGate above');
  return loadedModule;
}
