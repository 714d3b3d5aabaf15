import { ApolloClient, ApolloLink } from '@apollo/client';
import { onFrontChange } from '~/platform/appState';
import { type AccessTokenGetter } from '~/platform/http';
import { getDefaultRequestHeaders } from '../../gateway/requests';
import { createCache } from './cache';
import { openProfileStorage } from './profileStorage';
import { requestLink } from './requestLink';
import { openSocket, socketLink } from './socketLink';
import { followTradingStatus, portfolioSelections } from './tradingStatus';

type Options = {
  httpUri: string;
  websocketUri: string;
  getAccessToken: AccessTokenGetter;
  server: string;
  accountId: string;
};

export type GraphQLSession = ReturnType<typeof openSession>;

/** All that one account reads from the GraphQL service, until it is closed. */
export function openSession({ httpUri, websocketUri, getAccessToken, server, accountId }: Options) {
  const headers = { 'x-server': server, 'x-account-id': accountId };
  const socket = openSocket({
    address: websocketUri,
    connectionParams: async () => ({ ...headers, ...getDefaultRequestHeaders(await getAccessToken()).headers }),
    onBack: () => resync(),
  });
  const client = new ApolloClient({
    cache: createCache(),
    // They would keep every closed session's cache alive.
    devtools: { enabled: false },
    link: ApolloLink.split(
      ({ operationType }) => operationType === 'subscription',
      socketLink(socket),
      requestLink({ address: httpUri, getAccessToken, headers }),
    ),
  });
  const status = followTradingStatus(client);
  const favourites = openProfileStorage(client);

  /** After a time in which changes may have been missed: what is on the screen is read at once, the rest when it's next shown. */
  function resync() {
    status.invalidateSelections(portfolioSelections);
    client.refetchObservableQueries().catch(() => undefined);
  }
  const stopWatching = onFrontChange((inFront) => {
    if (inFront) resync();
  });

  return {
    client,
    status,
    favourites,
    /** The favourites have been read, or can't be. */
    ready: favourites.ready,
    close() {
      stopWatching();
      status.stop();
      client.stop();
      void socket.dispose();
    },
  };
}
