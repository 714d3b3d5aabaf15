import type { FastifyRequest } from 'fastify';
import type { BackEnd, Place } from '../world';
import { divisions } from '../user';
import { bankRoutes } from './bank/routes';
import { cardProfileRoutes } from './cardProfiles';
import { checkPayment, type PaymentToCheck } from './checkPayment';
import { configOf, type Fund, tradingAccountsOf, userOf } from './customer';
import { ledgerOf } from './ledger';
import { notices } from './notices';
import { layOver, overlayOf } from './overlay';
import { accountParty } from './parties';
import { FundingRefusal } from './refusals';

/** A request may be for live or for practice accounts; the back office doesn't always say. */
export const fundOf = ({ headers }: FastifyRequest): Fund => (headers['app-env'] === 'demo' ? 'DEMO' : 'LIVE');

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

type Body = Partial<Record<string, unknown>>;

function virtualFundsRoutes({ app, world }: Place) {
  app.post('/v1/game/deposit', async (request) => {
    const { destination_account, amount, currency } = (request.body ?? {}) as Body;
    const fund = fundOf(request);
    const method = 'credit_adjustment';
    const payment = checkPayment(world, {
      direction: 'in',
      fund,
      account: destination_account as PaymentToCheck['account'],
      amount,
      currency,
      method,
      offers: fund === 'DEMO' ? [{ method }] : [],
    });
    const { reference } = ledgerOf(world).open({
      type: 'deposit',
      method,
      from: { discriminator: method, name: 'Virtual funds' },
      to: accountParty(payment.account),
      amount: payment.amount,
      currency: payment.record.currency,
    });
    return { id: reference };
  });
}

/** A new group of calls is one more line here. */
const groups = [customerRoutes, virtualFundsRoutes, bankRoutes, cardProfileRoutes];

function routes({ app, world }: Place) {
  app.setErrorHandler((error, _request, reply) => {
    if (!(error instanceof FundingRefusal)) throw error;
    return reply.code(422).send(error.answer);
  });
  for (const group of groups) group({ app, world });
}

/** Deposits, withdrawals and what they need: one customer's money, on the broker's books. */
export const funding: BackEnd = {
  path: 'funding',
  routes: ({ app, world }) => void app.register(async (own) => routes({ app: own, world }), { prefix: '/api' }),
};

/** The back office's own pages call the same, and bring their own sign-in, which the sandbox doesn't ask for. */
export const backOffice: BackEnd = { path: '', withoutToken: true, routes };
