import { ApolloClient, ApolloLink } from '@apollo/client';
import { onFrontChange } from '~/platform/appState';
import { type AccessTokenGetter } from '~/platform/http';
import { getDefaultRequestHeaders } from '../../gateway/requests';
import { createCache } from './cache';
import { type OpenList, openList, type Values } from './openList';
import { rootFields } from './parsed';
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
  onFavouritesChanged: () => void;
};

export type GraphQLSession = ReturnType<typeof openSession>;

/** Without these the user doesn't see what became of an order. */
const openPortfolio = new Set(['allTrades', 'pendingOrders']);
const forms = new Set(['trade', 'pendingOrder']);

/** All that one account reads from the GraphQL service, until it is closed. */
export function openSession({
  httpUri,
  websocketUri,
  getAccessToken,
  server,
  accountId,
  onFavouritesChanged,
}: Options) {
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
  const favourites = openProfileStorage(client, {
    account: `${server}:${accountId}`,
    onAccepted: onFavouritesChanged,
  });

  const lists = new Map<string, OpenList<unknown>>();
  const shownLists = () => [...lists.values()].filter((list) => list.isShown());

  /** The open trades and orders that are on the screen. */
  const readOpenPortfolio = async () => {
    await Promise.all(shownLists().flatMap((list) => (openPortfolio.has(list.field) ? list.reload() : [])));
  };

  /** After a time in which changes may have been missed: what is on the screen is read at once, the rest when it's next shown. */
  function resync() {
    status.invalidateSelections(portfolioSelections);
    client.refetchObservableQueries().catch(() => undefined);
    for (const list of shownLists()) list.reload().catch(() => undefined);
  }
  const stopWatching = onFrontChange((inFront) => {
    if (inFront) resync();
  });

  return {
    client,
    status,
    favourites,
    /** The list of a document, one and the same for the same variables. */
    openList<Row>(text: string, variables: Values = {}) {
      const key = JSON.stringify([text, variables]);
      const list = (lists.get(key) as OpenList<Row> | undefined) ?? openList<Row>(client, status, text, variables);
      lists.set(key, list as OpenList<unknown>);
      return list;
    },
    readOpenPortfolio,
    /** Reads the portfolio again. It rejects while open trades, orders and their forms on the screen can't be read. */
    async reread() {
      status.invalidateSelections(portfolioSelections);
      for (const list of shownLists()) if (!openPortfolio.has(list.field)) list.reload().catch(() => undefined);
      const shownForms = [...client.getObservableQueries()].filter(({ query }) =>
        rootFields(query).some((field) => forms.has(field)),
      );
      await Promise.all([readOpenPortfolio(), ...shownForms.map((form) => form.refetch())]);
    },
    /** The favourites have been read, or can't be. */
    ready: favourites.ready,
    close() {
      stopWatching();
      status.stop();
      favourites.close();
      client.stop();
      socket.close();
    },
  };
}
