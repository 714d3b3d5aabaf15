import type * as client from './client';

type GraphQLClientModule = typeof client;

let loadedModule: GraphQLClientModule | undefined;

/**
 * Loads the GraphQL client. Don't import the client or its packages elsewhere, because they are large and would be
 * loaded at startup.
 */
export async function loadGraphQLClient(): Promise<GraphQLClientModule> {
  loadedModule ??= await import('./client');
  return loadedModule;
}

/** Returns the loaded client. Only use it below a `GraphQLSessionGate`, which waits until the client has loaded. */
export function getLoadedGraphQLClient(): GraphQLClientModule {
  if (!loadedModule) throw new Error('GraphQL hooks must be used inside a GraphQLSessionGate');
  return loadedModule;
}
