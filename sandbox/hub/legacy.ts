/*
 * Lets a client export the history of a legacy account in two steps, like a slow file service. The
 * PUT route checks that the account belongs to the client and stores a file entry with the current
 * sandbox time. The GET route serves that entry once enough sandbox time has passed, and builds
 * the rows only then. The entries live in a map that belongs to the scene.
 */
import { defineSceneState, type RouteContext } from '../world/world';
import type { GetClient } from './hubClients';
import { HubApiError } from './hubApiError';

export interface LegacyAccount {
  account_id: string;
  name: string;
  currency: string;
}

/** Account on a legacy platform, which no longer accepts trades. */
export const sampleLegacyAccount: LegacyAccount = { account_id: '310022', name: 'Old USD', currency: 'USD' };

/**
 * Pattern that the history repeats. One pass adds 42.5 - 18.25 + 7.9 = 32.15 to the balance, so
 * twelve trades take it from 2500 to 2628.60.
 */
const trades = [
  { instrument: 'EUR/USD', side: 'buy', units: 10_000, price: 1.3125, pl: 42.5 },
  { instrument: 'GBP/USD', side: 'sell', units: 5000, price: 1.6012, pl: -18.25 },
  { instrument: 'USD/JPY', side: 'buy', units: 8000, price: 101.42, pl: 7.9 },
];
const [tradeCount, deposit] = [12, 2500];

/** Creates a history with an initial deposit and several closed trades. */
function createLegacyHistory({ account_id: accountId }: LegacyAccount) {
  // `createRow` reads this variable when it is called, so each row shows the balance at the moment
  // it is added.
  let balance = deposit;
  // Months count from zero, so this is 3 March 2014, 09:00 UTC. Rows follow at intervals of two
  // hours.
  const first = Date.UTC(2014, 2, 3, 9);
  const createRow = (index: number, type: string, more: object) => ({
    id: 90_001 + index,
    accountId,
    time: new Date(first + index * 7_200_000).toISOString(),
    type,
    accountBalance: balance.toFixed(2),
    ...more,
  });
  const rows: object[] = [createRow(0, 'TRANSFER_FUNDS', { amount: deposit.toFixed(2), reason: 'CLIENT_REQUEST' })];
  for (let round = 0; round < tradeCount; round++) {
    // `pl` is taken out of the trade so that the row for the opening order doesn't reveal the
    // result.
    const { pl, ...trade } = trades[round % trades.length]!;
    const common = { ...trade, marginRate: '0.02', completionCode: 100 };
    // Each round uses two order IDs: 80001 and 80002, then 80003 and 80004. Both rows carry the
    // opening order's ID as `tradeId`, which links them.
    const orderId = 80_001 + 2 * round;
    rows.push(
      createRow(rows.length, 'MARKET_ORDER_CREATE', { ...common, orderId, tradeId: orderId, reason: 'CLIENT' }),
    );
    // Must happen between the two rows. In the first round, the opening row shows 2500.00 and the
    // closing row 2542.50.
    balance += pl;
    const result = { pl: pl.toFixed(2), amount: pl.toFixed(2), interest: '0.00' };
    rows.push(
      createRow(rows.length, 'TRADE_CLOSE', {
        ...common,
        ...result,
        orderId: orderId + 1,
        tradeId: orderId,
        reason: 'CLIENT',
      }),
    );
  }
  return rows;
}

/** Time until a legacy account's history file is ready. */
const fileCreationMs = 3000;

interface HistoryFile {
  owner: number;
  account: LegacyAccount;
  requestedAt: number;
}
const getHistoryFiles = defineSceneState(() => new Map<string, HistoryFile>());

/** Routes to export a legacy account's history to a file, and to download the file once it is ready. */
export function registerLegacyRoutes({ app, world }: RouteContext, getClient: GetClient) {
  const files = () => getHistoryFiles(world);

  app.put<{ Params: { id: string } }>('/v1/generate_legacy_transactionHistory/:id', async (request) => {
    const { user_id: owner, legacy } = getClient(request);
    const account = legacy.find(({ account_id }) => account_id === request.params.id);
    if (!account) throw new HubApiError(404, 'The client has no such account.');
    // Entries are not removed during a scene, so the growing size keeps names unique even if the
    // same account is exported twice.
    const fileName = `${account.account_id} #${files().size + 1}.json`;
    files().set(fileName, { owner, account, requestedAt: world.clock.now() });
    return { fileName };
  });

  app.get<{ Querystring: { fileName?: string } }>('/v1/get_legacy_transactionHistory', async (request) => {
    const file = files().get(request.query.fileName ?? '');
    // For an unknown name, `file` is undefined and its owner can't equal the client's ID, so the
    // check ends before `requestedAt` is read. Another client's file and one that isn't ready get
    // the same answer.
    if (file?.owner !== getClient(request).user_id || world.clock.now() < file.requestedAt + fileCreationMs)
      throw new HubApiError(404, 'There is no such file yet.');
    return createLegacyHistory(file.account);
  });
}
