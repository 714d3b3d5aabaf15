import Big from 'big.js';
import type { FastifyRequest } from 'fastify';
import { getBroker } from '../broker/broker';
import { formatMoney, getCurrencyDecimals } from '../broker/money';
import { defineSceneState, type RouteContext, type World } from '../world/world';
import { checkPayment } from './checkPayment';
import { type AccountReference, findTradingAccount, type Fund, getRequestedFund } from './fundingCustomer';
import { getLedger, type Transfer } from './ledger';
import { createAccountParty } from './transferParties';
import { FundingApiError } from './fundingApiError';

const quoteLifetimeMs = 15_000;
const cryptoTransferMs = 3_600_000;

interface TransferQuote {
  expiresAt: number;
  source: number;
  destination: number;
  amount: Big;
  receivedAmount: Big;
  rate: number;
}

/** Single-use transfer quotes by ID. */
const getTransferQuotes = defineSceneState(() => new Map<string, TransferQuote>());

interface TransferQuoteRequest {
  source_account_id?: string | number;
  destination_account_id?: string | number;
  amount_currency?: unknown;
  amount?: unknown;
}

interface TransferRequest {
  source_account?: AccountReference;
  destination_account?: AccountReference;
  amount?: unknown;
  currency?: unknown;
  quote_id?: string;
}

/** Checks that both accounts belong to the customer, that they differ and that the sender has enough money. */
function checkTransfer(
  world: World,
  fund: Fund,
  from: AccountReference,
  to: AccountReference,
  amount: unknown,
  currency: unknown,
) {
  const destination = findTradingAccount(world, fund, to);
  if (!destination) throw new FundingApiError(2003);
  if (destination.record.locked) throw new FundingApiError(2006);
  const source = checkPayment(world, { direction: 'across', fund, account: from, amount, currency });
  if (source.account === destination.books.account) throw new FundingApiError(2504);
  return { source: source.account, destination: destination.books.account, amount: source.amount };
}

function createTransferQuote(world: World, request: FastifyRequest) {
  const {
    source_account_id,
    destination_account_id,
    amount_currency,
    amount: requestedAmount,
  } = request.body as TransferQuoteRequest;
  const { source, destination, amount } = checkTransfer(
    world,
    getRequestedFund(request),
    { id: source_account_id },
    { id: destination_account_id },
    requestedAmount,
    amount_currency,
  );
  if (source.currency === destination.currency) throw new FundingApiError(2504);
  const { market } = getBroker(world);
  const rate = (from: string, to: string) => new Big(market.getDollarValue(from) / market.getDollarValue(to)).round(6);
  const multiply = rate(source.currency, destination.currency);
  const receivedAmount = multiply.times(amount).round(getCurrencyDecimals(destination.currency), Big.roundDown);
  const quotes = getTransferQuotes(world);
  const id = `quote-${quotes.size + 1}`;
  quotes.set(id, {
    expiresAt: world.clock.now() + quoteLifetimeMs,
    source: source.fundingId,
    destination: destination.fundingId,
    amount: new Big(amount),
    receivedAmount,
    rate: multiply.toNumber(),
  });
  return {
    transfer_quote_id: id,
    multiply_rate: multiply.toFixed(6),
    divide_rate: rate(destination.currency, source.currency).toFixed(6),
    source_amount: formatMoney(amount, source.currency),
    destination_amount: receivedAmount.toFixed(getCurrencyDecimals(destination.currency)),
  };
}

function startAccountTransfer(world: World, request: FastifyRequest) {
  const body = request.body as TransferRequest;
  const { source, destination, amount } = checkTransfer(
    world,
    getRequestedFund(request),
    body.source_account ?? {},
    body.destination_account ?? {},
    body.amount,
    body.currency,
  );
  const converted =
    source.currency === destination.currency
      ? undefined
      : consumeTransferQuote(world, body.quote_id, {
          source: source.fundingId,
          destination: destination.fundingId,
          amount,
        });
  const isCrypto = source.type === 'CRYPTO';
  const { reference } = getLedger(world).startTransfer({
    type: 'subaccount_transfer',
    method: 'subaccount_transfer',
    from: createAccountParty(source),
    to: createAccountParty(destination),
    amount,
    currency: source.currency,
    ...(converted && {
      converted: { amount: converted.receivedAmount.toNumber(), currency: destination.currency, rate: converted.rate },
    }),
    ...(isCrypto && { status: 'pending', cancellable: true, completesAfterMs: cryptoTransferMs }),
  });
  return { id: reference };
}

function consumeTransferQuote(
  world: World,
  id: string | undefined,
  { source, destination, amount }: { source: number; destination: number; amount: number },
) {
  const quote = getTransferQuotes(world).get(id ?? '');
  if (quote?.source !== source || quote.destination !== destination || !quote.amount.eq(amount))
    throw new FundingApiError(2501);
  if (world.clock.now() >= quote.expiresAt) throw new FundingApiError(2502);
  if (quote.receivedAmount.eq(0)) throw new FundingApiError(2503);
  quote.expiresAt = 0;
  return quote;
}

const DAY_MS = 86_400_000;
const periodLengths: Record<string, number> = {
  all: Infinity,
  '1d': DAY_MS,
  '3d': 3 * DAY_MS,
  '1w': 7 * DAY_MS,
  '1m': 30 * DAY_MS,
  '3m': 91 * DAY_MS,
  '1y': 365 * DAY_MS,
};
const types = new Set(['all', 'deposit', 'withdrawal', 'subaccount_transfer']);
const transferStatuses = new Set([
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
const historyPageSize = 10;

/** Parses a comma-separated list. Returns undefined if any value is invalid. */
function parseAllowedValues(list: string, allowedValues: Set<string>) {
  const values = list.split(',');
  return values.every((value) => allowedValues.has(value)) ? values : undefined;
}

/** Removes fields that aren't part of the funding history. */
const buildTransferResponse = ({
  fund: _fund,
  method: _method,
  from: _from,
  to: _to,
  dollars: _dollars,
  ...response
}: Transfer) => response;

interface TransferHistoryParams {
  page: string;
  direction: string;
  field: string;
  account: string;
  types: string;
  period: string;
  statuses: string;
}

function getTransferHistory(world: World, fund: Fund, params: TransferHistoryParams) {
  const page = Number(params.page);
  const wantedTypes = parseAllowedValues(params.types, types);
  const wantedStatuses = parseAllowedValues(params.statuses, transferStatuses);
  const period = periodLengths[params.period];
  const isValid =
    Number.isInteger(page) &&
    page >= 1 &&
    ['asc', 'desc'].includes(params.direction) &&
    ['date', 'amount'].includes(params.field);
  if (!isValid || !wantedTypes || !wantedStatuses || period === undefined) return undefined;
  const account = params.account === '-1' ? undefined : findTradingAccount(world, fund, { id: params.account });
  if (params.account !== '-1' && !account) throw new FundingApiError(2003);

  const from = world.clock.now() - period;
  const matchingTransfers = getLedger(world)
    .list(fund)
    .filter(({ transaction_type, status, transaction_date_time, from: payer, to: payee }) => {
      const belongsToAccount = !account || [payer.accountId, payee.accountId].includes(account.books.account.id);
      const has = (values: string[], value: string) => values.includes('all') || values.includes(value);
      return (
        belongsToAccount &&
        has(wantedTypes, transaction_type) &&
        has(wantedStatuses, status) &&
        Date.parse(transaction_date_time) >= from
      );
    });
  // The sort is stable, so transfers with equal amounts remain newest first.
  if (params.field === 'amount') {
    const sign = params.direction === 'asc' ? 1 : -1;
    matchingTransfers.sort((a, b) => sign * (Number(a.amount) - Number(b.amount)));
  } else if (params.direction === 'asc') matchingTransfers.reverse();
  return {
    transfers: matchingTransfers.slice((page - 1) * historyPageSize, page * historyPageSize).map(buildTransferResponse),
    total_results: matchingTransfers.length,
  };
}

export function registerTransferRoutes({ app, world }: RouteContext) {
  app.get<{ Params: TransferHistoryParams }>(
    '/v1/funding-history/:page/:direction/:field/:account/:types/:period/:statuses',
    async (request, reply) =>
      getTransferHistory(world, getRequestedFund(request), request.params) ?? reply.callNotFound(),
  );

  app.post('/v1/transfer-quotes', async (request) => createTransferQuote(world, request));

  app.post('/v1/subaccount-transfer', async (request) => startAccountTransfer(world, request));

  app.post<{ Params: { reference: string } }>('/v1/account-transfers/cancel/:reference', async ({ params }) => {
    const ledger = getLedger(world);
    if (!ledger.find(params.reference).cancellable) throw new FundingApiError(2505);
    return buildTransferResponse(ledger.endTransfer(params.reference, 'canceled'));
  });
}
