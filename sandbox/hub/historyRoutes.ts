/*
 * Returns pages of an account's transactions as text, with times in a zone that the caller
 * chooses. `getHistory` checks the path parameters, has `buildStatement` select the rows of the
 * requested pages, and passes them to `buildHistoryRow` for formatting. Whoever registers the
 * routes supplies `getClient`, so the same code serves the customer portal and the back office.
 */
import type { AccountBooks } from '../broker/accountBooks';
import { formatDecimal, formatMoney } from '../broker/money';
import type { RouteContext } from '../world/world';
import type { GetClient, HubClient } from './hubClients';
import { getHubConfig } from './hubCustomer';
import { HubApiError } from './hubApiError';
import { type StatementRow, buildStatement } from './statements/buildStatement';
import { getTransactionInstrument, getTransactionLabel } from './statements/transactionLabels';

const historyPageSize = 50;
/**
 * Allows 366 days, so that a full leap year fits.
 */
const maxHistorySpanMs = 366 * 86_400_000;

/** UTC offsets in winter, used all year. */
const timeZones: [minutes: number, name: string][] = [
  [0, 'UTC'],
  [-720, 'International Date Line West'],
  [-600, 'Hawaii'],
  [-540, 'Alaska'],
  [-480, 'Pacific Time'],
  [-420, 'Mountain Time'],
  [-360, 'Central Time'],
  [-300, 'Eastern Time'],
  [-240, 'Atlantic Time'],
  [-210, 'Newfoundland'],
  [-180, 'Buenos Aires'],
  [-120, 'Mid-Atlantic'],
  [-60, 'Azores'],
  [0, 'London'],
  [60, 'Berlin, Paris, Madrid'],
  [120, 'Athens, Johannesburg'],
  [180, 'Moscow, Istanbul'],
  [210, 'Tehran'],
  [240, 'Dubai'],
  [300, 'Karachi'],
  [330, 'Mumbai'],
  [345, 'Kathmandu'],
  [360, 'Dhaka'],
  [420, 'Bangkok, Hanoi'],
  [480, 'Singapore, Hong Kong'],
  [540, 'Tokyo, Seoul'],
  [570, 'Adelaide'],
  [600, 'Sydney'],
  [660, 'Solomon Islands'],
  [720, 'Auckland'],
];

function formatUtcOffset(minutes: number) {
  // Splits the size without its sign, because rounding down a negative number would change the
  // hour: 210 gives 3 hours and 30 minutes, hence -03:30 for -210, whereas -210 / 60 would round
  // down to -4.
  const size = Math.abs(minutes);
  const padToTwoDigits = (number: number) => String(number).padStart(2, '0');
  return `${minutes < 0 ? '-' : '+'}${padToTwoDigits(Math.floor(size / 60))}:${padToTwoDigits(size % 60)}`;
}

/** Omits fields for which the broker has no data. */
function buildHistoryRow(books: AccountBooks, { ticket, transaction, balance }: StatementRow, minutes: number) {
  const money = (amount: number) => formatMoney(amount, books.account.currency);
  // Shifts the time by the offset and then reads the UTC text as local time. For 12:00 UTC and 330
  // minutes the text says 17:30:00, and the date below gets +05:30 in place of the Z.
  const local = new Date(transaction.creationTime + minutes * 60_000).toISOString();
  const common = {
    ticket,
    date: `${local.slice(0, 10)} ${local.slice(11, 19)} ${formatUtcOffset(minutes)}`,
    transaction: getTransactionLabel(transaction),
    instrument: getTransactionInstrument(books, transaction),
    amount: money(transaction.amount),
    balance: money(balance),
  };
  if (!('orderId' in transaction))
    return transaction.type === 'FINANCING'
      ? { ...common, financing: money(transaction.amount) }
      : { ...common, details: transaction.ref };
  const { price, quantity, direction, profit, commission, stopLoss, takeProfit, instrument } = transaction;
  // Keeps undefined, so that JSON leaves out a stop loss or take profit that isn't set.
  const formatNumber = (value: number | undefined) => (value === undefined ? undefined : formatDecimal(value));
  return {
    ...common,
    price: formatNumber(price),
    units: formatNumber(quantity * books.pricing.instrument(instrument).contractSize),
    direction: direction === 'LONG' ? 'Buy' : 'Sell',
    stop_loss: formatNumber(stopLoss),
    take_profit: formatNumber(takeProfit),
    commission: money(commission),
    pl: money(profit),
  };
}

interface HistoryParams {
  page: string;
  account: string;
  start: string;
  end: string;
  zone: string;
}

/** Returns the oldest transactions first, so that new ones don't shift the pages. */
export function registerHistoryRoutes({ app, world }: RouteContext, getClient: GetClient) {
  // Callers send the index back as `zone`, so reordering the list would change what their requests
  // mean. UTC and London share an offset but have different indexes.
  app.get('/v1/timeZones', async () =>
    timeZones.map(([minutes, zone], index) => ({ index, offset: formatUtcOffset(minutes), zone })),
  );

  function getHistory(client: HubClient, params: HistoryParams, pagesAtOnce: number) {
    const { page: pageText, account, start, end, zone } = params;
    // Searches only this client's books, so the id of somebody else's account gives 404 as well.
    const books = client.books().find((other) => other.account.id === account);
    if (!books) throw new HubApiError(404, 'The customer has no such account.');
    const [page, from, to] = [Number(pageText), Date.parse(start), Date.parse(end)];
    const timeZone = timeZones[Number(zone)];
    // Text that isn't a number or date has become NaN by now. `!(to >= from)` is true for NaN,
    // while `to < from` would let it through.
    if (!Number.isInteger(page) || page < 1 || !timeZone || !(to >= from) || to - from > maxHistorySpanMs)
      throw new HubApiError(400, 'The page, time zone or period is invalid, or the period is longer than a year.');
    // `page` counts single pages even in a batch. Page 3 starts at row 100, counted from 0; alone
    // it covers rows 100 to 149, in a batch of 4 pages rows 100 to 299.
    const part = { first: (page - 1) * historyPageSize, count: pagesAtOnce * historyPageSize };
    // Adds a second, because the period includes the second that starts at `to`.
    const { rows, total } = buildStatement(books, from, to + 1000, part);
    // The number of pages also refers to single pages: 120 rows make 3, whether or not they are
    // fetched in batches.
    return {
      transfers: rows.map((row) => buildHistoryRow(books, row, timeZone[0])),
      numberOfPages: Math.ceil(total / historyPageSize),
    };
  }

  const path = ':page/:account/:start/:end/:zone';
  app.get<{ Params: HistoryParams }>(`/v1/transactionHistory/${path}`, async (request) =>
    getHistory(getClient(request), request.params, 1),
  );
  app.get<{ Params: HistoryParams }>(`/v1/transactionHistory/batch/${path}`, async (request) => {
    // The size comes from the configuration that `/v1/divisionConfig` returns, so callers can tell
    // how many pages one response covers.
    const { requestsInBatch } = getHubConfig(world, '').transactionHistory;
    return getHistory(getClient(request), request.params, requestsInBatch);
  });
}
