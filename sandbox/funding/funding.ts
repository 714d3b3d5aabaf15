import type { BackEnd, Place } from '../world/world';
import { divisions } from '../world/user';
import { achRoutes } from './ach';
import { bankRoutes } from './bank/routes';
import { cardDepositRoutes } from './cards/deposits';
import { cardProfileRoutes } from './cardProfiles';
import { configOf, fundOf, tradingAccountsOf, userOf } from './customer';
import { depositRoutes } from './deposits';
import { notices } from './notices';
import { layOver, overlayOf } from './overlay';
import { payPalRoutes } from './payPal';
import { FundingRefusal } from './refusals';
import { transferRoutes } from './transfers';
import { withdrawalRoutes } from './withdrawals';
import { zelmoRoutes } from './zelmo/zelmo';

function customerRoutes({ app, world }: Place) {
  app.get('/v1/user', async () => userOf(world));

  app.get('/v1/division-config', async (request) => configOf(world, `http://${request.host}`));

  app.get('/v1/experiments-config', async () => {
    const everywhere = {
      divisions: Object.fromEntries(divisions.map((id) => [id, { isEnabled: true, percentage: 100 }])),
    };
    const funding = { cryptoDeposit: everywhere, cryptoWithdraw: everywhere, cryptoTransfer: everywhere };
    return { experiments: layOver({ demo: everywhere, funding }, overlayOf(world).experiments) };
  });

  app.get('/v1/trading-accounts', async (request) => ({ accounts: tradingAccountsOf(world, fundOf(request)) }));

  app.get('/v1/instant-messaging', async () =>
    layOver(world.scene.rules.fundingNotices ? notices : {}, overlayOf(world).messages),
  );

  for (const level of ['error', 'warning', 'info']) app.post(`/v1/log/${level}`, async () => ({}));
}

/** A new group of calls is one more line here. */
const groups = [
  customerRoutes,
  depositRoutes,
  achRoutes,
  bankRoutes,
  cardProfileRoutes,
  withdrawalRoutes,
  transferRoutes,
  cardDepositRoutes,
  payPalRoutes,
];

function routes({ app, world }: Place) {
  app.setErrorHandler((error, _request, reply) => {
    if (!(error instanceof FundingRefusal)) throw error;
    return reply.code(422).send(error.answer);
  });
  for (const group of groups) group({ app, world });
  void app.register(async (own) => zelmoRoutes({ app: own, world }), { prefix: '/zelmo' });
}

/** Deposits, withdrawals and what they need: one customer's money, on the broker's books. */
export const funding: BackEnd = {
  path: 'funding',
  routes: ({ app, world }) => void app.register(async (own) => routes({ app: own, world }), { prefix: '/api' }),
};

/** The back office's own pages call the same, and bring their own sign-in, which the sandbox doesn't ask for. */
export const backOffice: BackEnd = { path: '', withoutToken: true, routes };
