import type * as client from './client';

type GraphQLClientModule = typeof client;

let loadedModule: GraphQLClientModule | undefined;

/**
 * The only way to the GraphQL client, which is large: whatever else imports it, or its packages, has every screen load
 * it at the start.
 */
export async function loadGraphQLClient(): Promise<GraphQLClientModule> {
  loadedModule ??= await import('./client');
  return loadedModule;
}

/** For hooks of screens that `GraphQLSessionGate` shows: by then the client is there. */
export function getLoadedGraphQLClient(): GraphQLClientModule {
  if (!loadedModule) throw new Error('GraphQL is read without a GraphQLSessionGate above');
  return loadedModule;
}
