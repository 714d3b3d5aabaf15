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

/** Users need these lists to see the outcome of an order. */
const openPortfolioFields = new Set(['allTrades', 'pendingOrders']);
const formFields = new Set(['trade', 'pendingOrder']);

/** Opens the GraphQL client, the trading status, the favourites and the lists of one account. */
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
    // The devtools would keep the caches of all closed sessions in memory.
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

  /** Reloads the open trades and pending orders that are on the screen. */
  const refetchOpenPortfolio = async () => {
    await Promise.all(shownLists().flatMap((list) => (openPortfolioFields.has(list.field) ? list.reload() : [])));
  };

  /**
   * Called when changes may have been missed. Reloads what is on the screen immediately, and everything else when it is
   * next shown.
   */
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
    /** Returns the list of a document. The same variables always return the same list. */
    getList<Row>(text: string, variables: VariableValues = {}) {
      const key = JSON.stringify([text, variables]);
      const list =
        (lists.get(key) as GraphQLList<Row> | undefined) ?? createGraphQLList<Row>(client, status, text, variables);
      lists.set(key, list as GraphQLList<unknown>);
      return list;
    },
    refetchOpenPortfolio,
    /**
     * Reloads the portfolio. Rejects if the open trades, pending orders or their forms on the screen can't be loaded.
     */
    async refetchPortfolio() {
      status.invalidateSelections(portfolioFields);
      for (const list of shownLists()) if (!openPortfolioFields.has(list.field)) list.reload().catch(() => undefined);
      const shownForms = [...client.getObservableQueries()].filter(({ query }) =>
        getRootFields(query).some((field) => formFields.has(field)),
      );
      await Promise.all([refetchOpenPortfolio(), ...shownForms.map((form) => form.refetch())]);
    },
    /** Settles when the favourites have been loaded, or when loading them has failed or timed out. */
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
