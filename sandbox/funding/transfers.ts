import Big from 'big.js';
import type { FastifyRequest } from 'fastify';
import { brokerOf } from '../broker/broker';
import { moneyDecimals, moneyText } from '../broker/money';
import { perScene, type Place, type World } from '../world/world';
import { checkPayment } from './checkPayment';
import { type AccountName, findAccount, type Fund, fundOf } from './customer';
import { ledgerOf, type Transfer } from './ledger';
import { accountParty } from './parties';
import { FundingRefusal } from './refusals';

const quoteHolds = 15_000;
const cryptoTakes = 3_600_000;

interface Quote {
  until: number;
  source: number;
  destination: number;
  amount: Big;
  /** What arrives. */
  gives: Big;
  rate: number;
}

/** The quotes that hold; each serves one transfer. */
const quotesOf = perScene(() => new Map<string, Quote>());

interface QuoteRequest {
  source_account_id?: string | number;
  destination_account_id?: string | number;
  amount_currency?: unknown;
  amount?: unknown;
}

interface TransferRequest {
  source_account?: AccountName;
  destination_account?: AccountName;
  amount?: unknown;
  currency?: unknown;
  quote_id?: string;
}

/** Two different accounts of the customer, of which the first can give the amount. */
function checkTransfer(
  world: World,
  fund: Fund,
  from: AccountName,
  to: AccountName,
  amount: unknown,
  currency: unknown,
) {
  const destination = findAccount(world, fund, to);
  if (!destination) throw new FundingRefusal(2003);
  if (destination.record.locked) throw new FundingRefusal(2006);
  const source = checkPayment(world, { direction: 'across', fund, account: from, amount, currency });
  if (source.account === destination.books.account) throw new FundingRefusal(2504);
  return { source: source.account, destination: destination.books.account, amount: source.amount };
}

function makeQuote(world: World, request: FastifyRequest) {
  const { source_account_id, destination_account_id, amount_currency, amount: wanted } = request.body as QuoteRequest;
  const { source, destination, amount } = checkTransfer(
    world,
    fundOf(request),
    { id: source_account_id },
    { id: destination_account_id },
    wanted,
    amount_currency,
  );
  if (source.currency === destination.currency) throw new FundingRefusal(2504);
  const { market } = brokerOf(world);
  const rate = (one: string, other: string) => new Big(market.inDollars(one) / market.inDollars(other)).round(6);
  const multiply = rate(source.currency, destination.currency);
  const gives = multiply.times(amount).round(moneyDecimals(destination.currency), Big.roundDown);
  const quotes = quotesOf(world);
  const id = `quote-${quotes.size + 1}`;
  quotes.set(id, {
    until: world.clock.now() + quoteHolds,
    source: source.fundingId,
    destination: destination.fundingId,
    amount: new Big(amount),
    gives,
    rate: multiply.toNumber(),
  });
  return {
    transfer_quote_id: id,
    multiply_rate: multiply.toFixed(6),
    divide_rate: rate(destination.currency, source.currency).toFixed(6),
    source_amount: moneyText(amount, source.currency),
    destination_amount: gives.toFixed(moneyDecimals(destination.currency)),
  };
}

function transfer(world: World, request: FastifyRequest) {
  const body = request.body as TransferRequest;
  const { source, destination, amount } = checkTransfer(
    world,
    fundOf(request),
    body.source_account ?? {},
    body.destination_account ?? {},
    body.amount,
    body.currency,
  );
  const converted =
    source.currency === destination.currency
      ? undefined
      : takeQuote(world, body.quote_id, {
          source: source.fundingId,
          destination: destination.fundingId,
          amount,
        });
  const isCrypto = source.type === 'CRYPTO';
  const { reference } = ledgerOf(world).open({
    type: 'subaccount_transfer',
    method: 'subaccount_transfer',
    from: accountParty(source),
    to: accountParty(destination),
    amount,
    currency: source.currency,
    ...(converted && {
      converted: { amount: converted.gives.toNumber(), currency: destination.currency, rate: converted.rate },
    }),
    ...(isCrypto && { status: 'pending', cancellable: true, completesAfterMs: cryptoTakes }),
  });
  return { id: reference };
}

function takeQuote(
  world: World,
  id: string | undefined,
  { source, destination, amount }: { source: number; destination: number; amount: number },
) {
  const quote = quotesOf(world).get(id ?? '');
  if (quote?.source !== source || quote.destination !== destination || !quote.amount.eq(amount))
    throw new FundingRefusal(2501);
  if (world.clock.now() >= quote.until) throw new FundingRefusal(2502);
  if (quote.gives.eq(0)) throw new FundingRefusal(2503);
  quote.until = 0;
  return quote;
}

const DAY = 86_400_000;
const periods: Record<string, number> = {
  all: Infinity,
  '1d': DAY,
  '3d': 3 * DAY,
  '1w': 7 * DAY,
  '1m': 30 * DAY,
  '3m': 91 * DAY,
  '1y': 365 * DAY,
};
const types = new Set(['all', 'deposit', 'withdrawal', 'subaccount_transfer']);
const statuses = new Set([
  'all',
  'initial',
  'new',
  'pending',
  'completed',
  'in flight',
  'declined',
  'canceled',
  'returned',
]);
const pageSize = 10;

/** The chosen values of a list, or nothing when one of them is unknown. */
function chosen(list: string, known: Set<string>) {
  const values = list.split(',');
  return values.every((value) => known.has(value)) ? values : undefined;
}

/** As the funding history tells it. */
const tell = ({ fund: _fund, method: _method, from: _from, to: _to, dollars: _dollars, ...told }: Transfer) => told;

interface HistoryParams {
  page: string;
  direction: string;
  field: string;
  account: string;
  types: string;
  period: string;
  statuses: string;
}

function history(world: World, fund: Fund, params: HistoryParams) {
  const page = Number(params.page);
  const wantedTypes = chosen(params.types, types);
  const wantedStatuses = chosen(params.statuses, statuses);
  const period = periods[params.period];
  const isKnown =
    Number.isInteger(page) &&
    page >= 1 &&
    ['asc', 'desc'].includes(params.direction) &&
    ['date', 'amount'].includes(params.field);
  if (!isKnown || !wantedTypes || !wantedStatuses || period === undefined) return undefined;
  const account = params.account === '-1' ? undefined : findAccount(world, fund, { id: params.account });
  if (params.account !== '-1' && !account) throw new FundingRefusal(2003);

  const from = world.clock.now() - period;
  const found = ledgerOf(world)
    .list(fund)
    .filter(({ transaction_type, status, transaction_date_time, from: payer, to: payee }) => {
      const isOfAccount = !account || [payer.accountId, payee.accountId].includes(account.books.account.id);
      const has = (values: string[], value: string) => values.includes('all') || values.includes(value);
      return (
        isOfAccount &&
        has(wantedTypes, transaction_type) &&
        has(wantedStatuses, status) &&
        Date.parse(transaction_date_time) >= from
      );
    });
  // The list has the newest first, and a sort keeps the order of equals.
  if (params.field === 'amount') {
    const sign = params.direction === 'asc' ? 1 : -1;
    found.sort((a, b) => sign * (Number(a.amount) - Number(b.amount)));
  } else if (params.direction === 'asc') found.reverse();
  return { transfers: found.slice((page - 1) * pageSize, page * pageSize).map(tell), total_results: found.length };
}

export function transferRoutes({ app, world }: Place) {
  app.get<{ Params: HistoryParams }>(
    '/v1/funding-history/:page/:direction/:field/:account/:types/:period/:statuses',
    async (request, reply) => history(world, fundOf(request), request.params) ?? reply.callNotFound(),
  );

  app.post('/v1/transfer-quotes', async (request) => makeQuote(world, request));

  app.post('/v1/subaccount-transfer', async (request) => transfer(world, request));

  app.post<{ Params: { reference: string } }>('/v1/account-transfers/cancel/:reference', async ({ params }) => {
    const ledger = ledgerOf(world);
    if (!ledger.find(params.reference).cancellable) throw new FundingRefusal(2505);
    return tell(ledger.end(params.reference, 'canceled'));
  });
}
