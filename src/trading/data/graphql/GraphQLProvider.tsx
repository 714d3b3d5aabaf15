import { useQueryClient } from '@tanstack/react-query';
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { useAuth } from '~/app-shell/auth';
import { useAppConfig } from '~/app-shell/trading-config';
import { crashReporting } from '~/platform/crashReporting';
import { accountKey } from '../account/accountKey';
import { favouritesKey } from '../favourites/favouriteChanges';
import { useGatewayAccount } from '../gateway/useGatewayAccount';
import { useEnvironment } from '../environment/useEnvironment';
import { type GraphQLSession } from './client';
import { openDoor } from './door';

type Sessions = {
  session?: GraphQLSession;
  /** Has a session opened for the selected account. */
  ask: () => void;
};

const SessionsContext = createContext<Sessions>({ ask: () => undefined });

/**
 * Where the screens below it find the GraphQL service. Nothing is loaded or asked before the first `GraphQLReader`
 * appears. Each account has a session of its own, with cache, socket and trading status, so nothing of a former
 * account can come back.
 */
export function GraphQLProvider({ children }: { children?: ReactNode }) {
  const { getAccessToken } = useAuth();
  const cache = useQueryClient();
  const { httpUri, websocketUri } = useEnvironment().graphql;
  const { id, server, fund } = useAppConfig().selectedAccount;
  const account = accountKey({ id, server, fund });
  const [readAccount, setReadAccount] = useState<string>();
  const [opened, setOpened] = useState<{ account: string; session: GraphQLSession }>();
  const isRead = readAccount === account;

  useEffect(() => {
    if (!isRead || !server) return undefined;
    let isWanted = true;
    let session: GraphQLSession | undefined;
    const open = async () => {
      const { openSession } = await openDoor();
      if (!isWanted) return;
      // The gateway keeps the same favourites.
      const onFavouritesChanged = () => void cache.invalidateQueries({ queryKey: favouritesKey(server, id) });
      session = openSession({ httpUri, websocketUri, getAccessToken, server, accountId: id, onFavouritesChanged });
      await session.ready;
      if (isWanted) setOpened({ account, session });
    };
    open().catch((error: unknown) => crashReporting.captureException(error));
    return () => {
      isWanted = false;
      session?.close();
      setOpened(undefined);
    };
  }, [cache, isRead, account, id, server, httpUri, websocketUri, getAccessToken]);

  const session = opened?.account === account ? opened.session : undefined;
  return <SessionsContext value={{ session, ask: () => setReadAccount(account) }}>{children}</SessionsContext>;
}

type ReaderProps = { fallback: ReactNode; children?: ReactNode };

/** Shows its children once the GraphQL service can be read for the selected account, and the fallback until then. */
export function GraphQLReader({ fallback, children }: ReaderProps) {
  const { session, ask } = useContext(SessionsContext);
  const isAccountKnown = Boolean(useGatewayAccount());
  useEffect(() => {
    if (isAccountKnown) ask();
  }, [isAccountKnown, ask]);
  return session && isAccountKnown ? children : fallback;
}

/** The selected account's session; none outside a `GraphQLReader`. */
export const useGraphQLSession = (): GraphQLSession | undefined => useContext(SessionsContext).session;

/** The client itself, and a value that is another one whenever the socket has been replaced. */
export function useGraphQLClient() {
  const session = useGraphQLSession();
  return { graphQLClient: session?.client, subscriptionClientUpdate: session };
}
