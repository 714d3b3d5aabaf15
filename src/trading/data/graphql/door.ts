import type * as client from './client';

type Client = typeof client;

let loaded: Client | undefined;

/**
 * The only way to the GraphQL client, which is large: whatever else imports it, or its packages, has every screen load
 * it at the start.
 */
export async function openDoor(): Promise<Client> {
  loaded ??= await import('./client');
  return loaded;
}

/** For hooks of screens that `GraphQLReader` shows: by then the client is there. */
export function loadedClient(): Client {
  if (!loaded) throw new Error('GraphQL is read without a GraphQLReader above');
  return loaded;
}
