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

/** Lists that show the outcome of an order. */
const openPortfolioFields = new Set(['allTrades', 'pendingOrders']);
const formFields = new Set(['trade', 'pendingOrder']);

/** Opens the GraphQL client, trading status, favourites and lists for one account. */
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
    // The devtools would keep the caches of closed sessions in memory.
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
    onChangeSaved: onFavouritesChanged,
  });

  const lists = new Map<string, GraphQLList<unknown>>();
  const shownLists = () => [...lists.values()].filter((list) => list.isShown());

  /** Reloads the visible lists of open trades and pending orders. */
  const refetchOpenPortfolio = async () => {
    await Promise.all(shownLists().flatMap((list) => (openPortfolioFields.has(list.field) ? list.reload() : [])));
  };

  /**
   * Called when changes may have been missed. Reloads what is on the screen immediately, and the rest of the portfolio
   * when it is next shown.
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
    /** Returns the list for a document and its variables. The list is created on first use. */
    getList<Row>(text: string, variables: VariableValues = {}) {
      const key = JSON.stringify([text, variables]);
      const list =
        (lists.get(key) as GraphQLList<Row> | undefined) ?? createGraphQLList<Row>(client, status, text, variables);
      lists.set(key, list as GraphQLList<unknown>);
      return list;
    },
    refetchOpenPortfolio,
    /** Reloads the portfolio. Rejects if the visible open trades, pending orders or their forms can't be loaded. */
    async refetchPortfolio() {
      status.invalidateSelections(portfolioFields);
      for (const list of shownLists()) if (!openPortfolioFields.has(list.field)) list.reload().catch(() => undefined);
      const shownForms = [...client.getObservableQueries()].filter(({ query }) =>
        getRootFields(query).some((field) => formFields.has(field)),
      );
      await Promise.all([refetchOpenPortfolio(), ...shownForms.map((form) => form.refetch())]);
    },
    /** Settles once the initial load of the favourites succeeds, fails or times out. */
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
