import type { FastifyRequest } from 'fastify';
import { brokerOf } from '../broker/broker';
import { moneyText, roundMoney } from '../broker/money';
import { perScene, type Place, type World } from '../world/world';
import { checkPayment } from './checkPayment';
import { type AccountName, configOf, fundOf, userOf } from './customer';
import { ledgerOf, type Transfer, type TransferOrder } from './ledger';
import { depositMethodsOf } from './methods';
import { accountParty } from './parties';
import { FundingRefusal } from './refusals';

/** What the customer may deposit in live accounts, in USD. */
interface Limit {
  amount: number;
  /** What was left of it after the transfer `since`. */
  allowance: number;
  since: number;
}

const usualLimit = 100_000;

export const depositLimitOf = perScene((): Limit => ({ amount: usualLimit, allowance: usualLimit, since: 0 }));

export function setDepositLimit(world: World, change: { amount?: number; allowance?: number }) {
  const limit = depositLimitOf(world);
  const { amount = limit.amount, allowance = allowanceOf(world) } = change;
  Object.assign(limit, { amount, allowance: Math.min(allowance, amount), since: ledgerOf(world).last });
}

/** Nothing has been paid, or it went back. An order that was opened and left would lower the limit for good. */
const unpaid = new Set(['initial', 'declined', 'canceled', 'returned']);

/** Deposits since the scene began lower it, also while under way; withdrawals raise it again, up to the limit. */
export function allowanceOf(world: World) {
  const { amount, allowance, since } = depositLimitOf(world);
  const counts = ({ reference, transaction_date_time: time, status }: Transfer) =>
    Number(reference) > since && Date.parse(time) >= world.scene.at && !unpaid.has(status);
  const left = ledgerOf(world)
    .list('LIVE')
    .filter(counts)
    .reverse()
    .reduce((rest, { transaction_type: type, dollars }) => {
      if (type === 'subaccount_transfer') return rest;
      return type === 'deposit' ? rest - dollars : Math.min(amount, rest + dollars);
    }, allowance);
  return Math.max(0, roundMoney(left, 'USD'));
}

export interface DepositRequest {
  destination_account?: AccountName;
  amount?: unknown;
  currency?: unknown;
}

/** Checks a deposit by a method as all deposits are checked. */
export function checkDeposit(world: World, request: FastifyRequest, method: string) {
  const fund = fundOf(request);
  const { destination_account: account, amount, currency } = (request.body ?? {}) as DepositRequest;
  const checked = checkPayment(world, {
    direction: 'in',
    fund,
    account,
    amount,
    currency,
    method,
    methods: depositMethodsOf(world, fund),
    dollarLimit: fund === 'LIVE' ? allowanceOf(world) : undefined,
  });
  return {
    ...checked,
    /** Enters the deposit in the ledger. */
    open: (order: Pick<TransferOrder, 'from'> & Partial<TransferOrder>) =>
      ledgerOf(world).open({
        type: 'deposit',
        method,
        to: accountParty(checked.account),
        amount: checked.amount,
        currency: checked.account.currency,
        ...order,
      }),
  };
}

/** How the app writes the divisions in the address of the second version. */
const divisionNames: Record<number, string> = {
  1: 'corporate',
  2: 'canada',
  3: 'kap',
  4: 'kel',
  6: 'vod',
  7: 'kap-cfd',
  11: 'kau',
};

export function depositRoutes({ app, world }: Place) {
  app.get('/v1/deposit-limits', async () => {
    if (!userOf(world).can_deposit) throw new FundingRefusal(2027);
    const money = (amount: number) => moneyText(amount, 'USD');
    return { amount: money(depositLimitOf(world).amount), allowance: money(allowanceOf(world)), currency: 'usd' };
  });

  app.get('/v1/deposit-methods', async (request) => depositMethodsOf(world, fundOf(request)));

  app.get<{ Params: { '*': string } }>('/v2/deposit-methods/*', async (request, reply) => {
    const { one_id, username, division_id, country_code, is_9vr, entity_type } = userOf(world);
    const own = [one_id, username, divisionNames[division_id], country_code, is_9vr, entity_type].join('/');
    if (request.params['*'] !== own) return reply.callNotFound();
    return depositMethodsOf(world, fundOf(request));
  });

  app.post('/v1/game/deposit', async (request) => {
    const method = 'credit_adjustment';
    const deposit = checkDeposit(world, request, method);
    return { id: deposit.open({ from: { discriminator: method, name: 'Virtual funds' } }).reference };
  });

  app.get<{ Params: { id: string } }>('/v1/dbs/paynow/qrcode/:id', async (request) => {
    const books = brokerOf(world).allBooks.find(({ account }) => account.id === request.params.id);
    if (books?.account.fund !== fundOf(request)) throw new FundingRefusal(2003);
    const { dbs_paynow: offered } = depositMethodsOf(world, fundOf(request));
    if (!offered?.[books.account.currency]) throw new FundingRefusal(2007);
    const { uniqueEntityNumber } = configOf(world).paymentMethods?.paynow ?? {};
    return { code: `PAYNOW|${uniqueEntityNumber}|${books.account.id}` };
  });
}
