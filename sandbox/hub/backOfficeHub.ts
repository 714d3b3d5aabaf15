/*
 * Answers requests about one client at a time: his configuration, live accounts and balance
 * adjustments. The handlers here call `getClient`, which finds the client by three request headers
 * or ends the request with an error. The same function is passed to the history, statement and
 * legacy modules, so that their routes can identify the client in the same way.
 */
import type { BackEnd, RouteContext } from '../world/world';
import { formatMoney } from '../broker/money';
import { registerStatementRoutes } from './statements/statements';
import { getTransactionLabel } from './statements/transactionLabels';
import { getHubAccounts } from './accounts';
import { type GetClient, getHubClients, type HubClient } from './hubClients';
import { getHubConfig } from './hubCustomer';
import { registerHistoryRoutes } from './historyRoutes';
import { registerLegacyRoutes } from './legacy';
import { HubApiError } from './hubApiError';

/**
 * Transactions of other types, such as deposits and financing, don't appear among the adjustments.
 */
const adjustmentTypes = ['CORRECTION', 'BONUS', 'CREDIT'];

/** Returns all adjustments to the client's balances, newest first. */
const getAdjustments = ({ username, books }: HubClient) =>
  books()
    .flatMap(({ account, transactions }) =>
      transactions
        .filter((transaction) => adjustmentTypes.includes(transaction.type))
        .map((transaction) => ({
          id: transaction.id,
          time: transaction.creationTime,
          username,
          account: account.id,
          method: getTransactionLabel(transaction),
          amount: formatMoney(transaction.amount, account.currency),
          currency: account.currency,
          admin_msg: 'ref' in transaction ? transaction.ref : '',
        })),
    )
    .sort((one, other) => other.time - one.time);

function registerBackOfficeRoutes({ app, world }: RouteContext) {
  // All three headers have to match the same client. Headers are text, so the numeric ids are
  // converted before the comparison; a missing header is undefined and matches nobody.
  const getClient: GetClient = ({ headers }) => {
    const client = getHubClients(world).find(
      ({ user_id, division_id, one_id }) =>
        headers.userid === String(user_id) && headers.divisionid === String(division_id) && headers.oneid === one_id,
    );
    if (!client) throw new HubApiError(403, 'The headers do not identify a client.');
    return client;
  };

  app.get('/v1/divisionConfig', async (request) => {
    // Called only for its check: without a matching client, the request ends with 403 instead of
    // returning the configuration.
    getClient(request);
    return getHubConfig(world, `http://${request.host}`);
  });
  app.get('/v1/accounts', async (request) => {
    const client = getClient(request);
    // `legacy` comes last, so it would win over an account group of the same name.
    return { ...getHubAccounts(world, 'LIVE', client), legacy: client.legacy };
  });
  app.get('/v1/adjustments', async (request) => getAdjustments(getClient(request)));
  registerHistoryRoutes({ app, world }, getClient);
  registerStatementRoutes({ app, world }, { getClient, maxConcurrent: Infinity });
  registerLegacyRoutes({ app, world }, getClient);
}

/**
 * Hub API for the back office. The request headers identify the client. Requires no token, because the sandbox doesn't
 * simulate the back office login.
 */
export const backOfficeHub: BackEnd = { path: '', withoutToken: true, routes: registerBackOfficeRoutes };
