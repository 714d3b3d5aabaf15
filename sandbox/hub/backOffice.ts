/*
 * Sets up the hub's routes for the back office, which acts for many clients instead of one
 * signed-in customer. Each request names its client in three headers, and the lookup for them is
 * shared with the history, statement and legacy routes. The adjustments route picks manual balance
 * changes out of all the client's books and sorts them by time.
 */
import type { BackEnd, Place } from '../world/world';
import { moneyText } from '../broker/money';
import { statementRoutes } from './statements/statements';
import { typeOf } from './statements/wording';
import { hubAccountsOf } from './accounts';
import { type ClientOf, clientsOf, type HubClient } from './clients';
import { hubConfigOf } from './customer';
import { historyRoutes } from './history';
import { legacyRoutes } from './legacy';
import { HubRefusal } from './refusal';

/**
 * Only transactions of these types count as made by hand; the rest are left out of the list.
 */
const adjustments = ['CORRECTION', 'BONUS', 'CREDIT'];

/** What was added to the client's balances by hand, or taken from them; the newest first. */
const adjustmentsOf = ({ username, books }: HubClient) =>
  books()
    .flatMap(({ account, transactions }) =>
      transactions
        .filter((transaction) => adjustments.includes(transaction.type))
        .map((transaction) => ({
          id: transaction.id,
          time: transaction.creationTime,
          username,
          account: account.id,
          method: typeOf(transaction),
          amount: moneyText(transaction.amount, account.currency),
          currency: account.currency,
          admin_msg: 'ref' in transaction ? transaction.ref : '',
        })),
    )
    .sort((one, other) => other.time - one.time);

function routes({ app, world }: Place) {
  // All three headers must match the same client, so a mixture of two clients' IDs is refused with
  // 403. Headers are text, hence the conversion of the numeric IDs.
  const clientOf: ClientOf = ({ headers }) => {
    const client = clientsOf(world).find(
      ({ user_id, division_id, one_id }) =>
        headers.userid === String(user_id) && headers.divisionid === String(division_id) && headers.oneid === one_id,
    );
    if (!client) throw new HubRefusal(403, 'The call names no client.');
    return client;
  };

  app.get('/v1/divisionConfig', async (request) => {
    // The configuration doesn't depend on the client, but the call still has to name one.
    clientOf(request);
    return hubConfigOf(world, `http://${request.host}`);
  });
  app.get('/v1/accounts', async (request) => {
    const client = clientOf(request);
    // Lists live accounts only and adds the legacy accounts, which are kept on the client itself.
    return { ...hubAccountsOf(world, 'LIVE', client), legacy: client.legacy };
  });
  app.get('/v1/adjustments', async (request) => adjustmentsOf(clientOf(request)));
  historyRoutes({ app, world }, clientOf);
  // Infinity means that the number of simultaneous statement requests has no limit here.
  statementRoutes({ app, world }, { clientOf, mostAtOnce: Infinity });
  legacyRoutes({ app, world }, clientOf);
}

/** The hub's calls for the back office, whose own sign-in the sandbox doesn't ask for. Each names its client. */
export const hubBackOffice: BackEnd = { path: '', withoutToken: true, routes };
