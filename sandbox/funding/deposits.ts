import type { FastifyRequest } from 'fastify';
import { getBroker } from '../broker/broker';
import { formatMoney, roundMoney } from '../broker/money';
import { defineSceneState, type RouteContext, type World } from '../world/world';
import { checkPayment } from './checkPayment';
import { type AccountReference, getFundingConfig, getFundingUser, getRequestedFund } from './fundingCustomer';
import { getLedger, type Transfer, type TransferOrder } from './ledger';
import { getDepositMethods } from './methods';
import { createAccountParty } from './transferParties';
import { FundingApiError } from './fundingApiError';

/** Limit for deposits to live accounts, in USD. */
interface Limit {
  amount: number;
  /** Remaining limit after the transfer with the reference `since`. */
  allowance: number;
  since: number;
}

const defaultDepositLimit = 100_000;

export const getDepositLimit = defineSceneState((): Limit => ({
  amount: defaultDepositLimit,
  allowance: defaultDepositLimit,
  since: 0,
}));

export function setDepositLimit(world: World, change: { amount?: number; allowance?: number }) {
  const limit = getDepositLimit(world);
  const { amount = limit.amount, allowance = getDepositAllowance(world) } = change;
  Object.assign(limit, { amount, allowance: Math.min(allowance, amount), since: getLedger(world).lastReference });
}

/**
 * Transfers with these statuses don't count towards the deposit limit. Otherwise a deposit that was started but never
 * paid would reduce it permanently.
 */
const unpaidStatuses = new Set(['initial', 'declined', 'canceled', 'returned']);

/**
 * Returns the remaining deposit allowance. Deposits since the start of the scene reduce it, even while they are
 * pending. Withdrawals restore it, up to the limit.
 */
export function getDepositAllowance(world: World) {
  const { amount, allowance, since } = getDepositLimit(world);
  const countsTowardsLimit = ({ reference, transaction_date_time: time, status }: Transfer) =>
    Number(reference) > since && Date.parse(time) >= world.scene.at && !unpaidStatuses.has(status);
  const left = getLedger(world)
    .list('LIVE')
    .filter(countsTowardsLimit)
    .reverse()
    .reduce((rest, { transaction_type: type, dollars }) => {
      if (type === 'subaccount_transfer') return rest;
      return type === 'deposit' ? rest - dollars : Math.min(amount, rest + dollars);
    }, allowance);
  return Math.max(0, roundMoney(left, 'USD'));
}

export interface DepositRequest {
  destination_account?: AccountReference;
  amount?: unknown;
  currency?: unknown;
}

/** Runs the checks that apply to all deposits. */
export function checkDeposit(world: World, request: FastifyRequest, method: string) {
  const fund = getRequestedFund(request);
  const { destination_account: account, amount, currency } = (request.body ?? {}) as DepositRequest;
  const checked = checkPayment(world, {
    direction: 'in',
    fund,
    account,
    amount,
    currency,
    method,
    methods: getDepositMethods(world, fund),
    dollarLimit: fund === 'LIVE' ? getDepositAllowance(world) : undefined,
  });
  return {
    ...checked,
    open: (order: Pick<TransferOrder, 'from'> & Partial<TransferOrder>) =>
      getLedger(world).startTransfer({
        type: 'deposit',
        method,
        to: createAccountParty(checked.account),
        amount: checked.amount,
        currency: checked.account.currency,
        ...order,
      }),
  };
}

/** Names of the divisions in the URLs of the funding API's version 2. */
const divisionPathNames: Record<number, string> = {
  1: 'corporate',
  2: 'canada',
  3: 'kap',
  4: 'kel',
  6: 'vod',
  7: 'kap-cfd',
  11: 'kau',
};

export function registerDepositRoutes({ app, world }: RouteContext) {
  app.get('/v1/deposit-limits', async () => {
    if (!getFundingUser(world).can_deposit) throw new FundingApiError(2027);
    const money = (amount: number) => formatMoney(amount, 'USD');
    return {
      amount: money(getDepositLimit(world).amount),
      allowance: money(getDepositAllowance(world)),
      currency: 'usd',
    };
  });

  app.get('/v1/deposit-methods', async (request) => getDepositMethods(world, getRequestedFund(request)));

  app.get<{ Params: { '*': string } }>('/v2/deposit-methods/*', async (request, reply) => {
    const { one_id, username, division_id, country_code, is_9vr, entity_type } = getFundingUser(world);
    const customerPath = [one_id, username, divisionPathNames[division_id], country_code, is_9vr, entity_type].join(
      '/',
    );
    if (request.params['*'] !== customerPath) return reply.callNotFound();
    return getDepositMethods(world, getRequestedFund(request));
  });

  app.post('/v1/game/deposit', async (request) => {
    const method = 'credit_adjustment';
    const deposit = checkDeposit(world, request, method);
    return { id: deposit.open({ from: { discriminator: method, name: 'Virtual funds' } }).reference };
  });

  app.get<{ Params: { id: string } }>('/v1/dbs/paynow/qrcode/:id', async (request) => {
    const books = getBroker(world).allBooks.find(({ account }) => account.id === request.params.id);
    if (books?.account.fund !== getRequestedFund(request)) throw new FundingApiError(2003);
    const { dbs_paynow: payNowLimits } = getDepositMethods(world, getRequestedFund(request));
    if (!payNowLimits?.[books.account.currency]) throw new FundingApiError(2007);
    const { uniqueEntityNumber } = getFundingConfig(world).paymentMethods?.paynow ?? {};
    return { code: `PAYNOW|${uniqueEntityNumber}|${books.account.id}` };
  });
}
