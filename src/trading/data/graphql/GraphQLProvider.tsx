import { useQueryClient } from '@tanstack/react-query';
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { useAuth } from '~/app-shell/auth';
import { useAppConfig } from '~/app-shell/trading-config';
import { crashReporting } from '~/platform/crashReporting';
import { getAccountKey } from '../account/getAccountKey';
import { getFavouritesQueryKey } from '../favourites/favouriteChanges';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { useEnvironment } from '../environment/useEnvironment';
import { type GraphQLSession } from './client';
import { loadGraphQLClient } from './loadGraphQLClient';

type SessionContextValue = {
  session?: GraphQLSession;
  /** Opens a session for the selected account. */
  requestSession: () => void;
};

const GraphQLSessionContext = createContext<SessionContextValue>({ requestSession: () => undefined });

/**
 * Provides a GraphQL session to its children. The client is only loaded and connected when the first
 * `GraphQLSessionGate` is rendered. Each account has its own session, so the previous account's data can't reappear.
 */
export function GraphQLProvider({ children }: { children?: ReactNode }) {
  const { getAccessToken } = useAuth();
  const cache = useQueryClient();
  const { httpUri, websocketUri } = useEnvironment().graphql;
  const { id, server, fund } = useAppConfig().selectedAccount;
  const account = getAccountKey({ id, server, fund });
  const [requestedAccount, setRequestedAccount] = useState<string>();
  const [readySession, setReadySession] = useState<{ account: string; session: GraphQLSession }>();
  const isRequested = requestedAccount === account;

  useEffect(() => {
    if (!isRequested || !server) return undefined;
    let isActive = true;
    let session: GraphQLSession | undefined;
    const open = async () => {
      const { openGraphQLSession } = await loadGraphQLClient();
      if (!isActive) return;
      // The cached list from the gateway contains the same favourites, so it is stale after a change.
      const onFavouritesChanged = () => void cache.invalidateQueries({ queryKey: getFavouritesQueryKey(server, id) });
      session = openGraphQLSession({
        httpUri,
        websocketUri,
        getAccessToken,
        server,
        accountId: id,
        onFavouritesChanged,
      });
      await session.ready;
      if (isActive) setReadySession({ account, session });
    };
    open().catch((error: unknown) => crashReporting.captureException(error));
    return () => {
      isActive = false;
      session?.close();
      setReadySession(undefined);
    };
  }, [cache, isRequested, account, id, server, httpUri, websocketUri, getAccessToken]);

  const session = readySession?.account === account ? readySession.session : undefined;
  return (
    <GraphQLSessionContext value={{ session, requestSession: () => setRequestedAccount(account) }}>
      {children}
    </GraphQLSessionContext>
  );
}

type SessionGateProps = { fallback: ReactNode; children?: ReactNode };

/** Renders its children once the selected account's GraphQL session is ready, and the fallback until then. */
export function GraphQLSessionGate({ fallback, children }: SessionGateProps) {
  const { session, requestSession } = useContext(GraphQLSessionContext);
  const hasAccount = Boolean(useGatewayAccount());
  useEffect(() => {
    if (hasAccount) requestSession();
  }, [hasAccount, requestSession]);
  return session && hasAccount ? children : fallback;
}

/** Returns the selected account's session, or undefined if none is open. */
export const useGraphQLSession = (): GraphQLSession | undefined => useContext(GraphQLSessionContext).session;

/** Returns the GraphQL client and a value that changes with each new session. */
export function useGraphQLClient() {
  const session = useGraphQLSession();
  return { graphQLClient: session?.client, subscriptionClientUpdate: session };
}
