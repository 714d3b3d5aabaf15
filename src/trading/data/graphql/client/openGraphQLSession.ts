import { ApolloClient, ApolloLink } from '@apollo/client';
import { onForegroundChange } from '~/platform/appState';
import { type AccessTokenGetter } from '~/platform/http';
import { getDefaultRequestHeaders } from '../../gateway/requests';
import { createGraphQLCache } from './createGraphQLCache';
import { type GraphQLList, createGraphQLList, type VariableValues } from './createGraphQLList';
import { getRootFields } from './parseDocument';
import { openProfileStorage } from './profileStorage';
import { createRequestLink } from './createRequestLink';
import { createSocketLink, openSocket } from './createSocketLink';
import { portfolioFields, watchTradingStatus } from './watchTradingStatus';

type Options = {
  httpUri: string;
  websocketUri: string;
  getAccessToken: AccessTokenGetter;
  server: string;
  accountId: string;
  onFavouritesChanged: () => void;
};

export type GraphQLSession = ReturnType<typeof openGraphQLSession>;

/** Without these the user doesn't see what became of an order. */
const openPortfolioFields = new Set(['allTrades', 'pendingOrders']);
const formFields = new Set(['trade', 'pendingOrder']);

/** All that one account reads from the GraphQL service, until it is closed. */
export function openGraphQLSession({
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
    onMissedChanges: () => resync(),
  });
  const client = new ApolloClient({
    cache: createGraphQLCache(),
    // They would keep every closed session's cache alive.
    devtools: { enabled: false },
    link: ApolloLink.split(
      ({ operationType }) => operationType === 'subscription',
      createSocketLink(socket),
      createRequestLink({ address: httpUri, getAccessToken, headers }),
    ),
  });
  const status = watchTradingStatus(client);
  const favourites = openProfileStorage(client, {
    account: `${server}:${accountId}`,
    onAccepted: onFavouritesChanged,
  });

  const lists = new Map<string, GraphQLList<unknown>>();
  const shownLists = () => [...lists.values()].filter((list) => list.isShown());

  /** The open trades and orders that are on the screen. */
  const refetchOpenPortfolio = async () => {
    await Promise.all(shownLists().flatMap((list) => (openPortfolioFields.has(list.field) ? list.reload() : [])));
  };

  /** After a time in which changes may have been missed: what is on the screen is read at once, the rest when it's next shown. */
  function resync() {
    status.invalidateSelections(portfolioFields);
    client.refetchObservableQueries().catch(() => undefined);
    for (const list of shownLists()) list.reload().catch(() => undefined);
  }
  const stopWatching = onForegroundChange((isInForeground) => {
    if (isInForeground) resync();
  });

  return {
    client,
    status,
    favourites,
    /** The list of a document, one and the same for the same variables. */
    getList<Row>(text: string, variables: VariableValues = {}) {
      const key = JSON.stringify([text, variables]);
      const list =
        (lists.get(key) as GraphQLList<Row> | undefined) ?? createGraphQLList<Row>(client, status, text, variables);
      lists.set(key, list as GraphQLList<unknown>);
      return list;
    },
    refetchOpenPortfolio,
    /** Reads the portfolio again. It rejects while open trades, orders and their forms on the screen can't be read. */
    async refetchPortfolio() {
      status.invalidateSelections(portfolioFields);
      for (const list of shownLists()) if (!openPortfolioFields.has(list.field)) list.reload().catch(() => undefined);
      const shownForms = [...client.getObservableQueries()].filter(({ query }) =>
        getRootFields(query).some((field) => formFields.has(field)),
      );
      await Promise.all([refetchOpenPortfolio(), ...shownForms.map((form) => form.refetch())]);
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
