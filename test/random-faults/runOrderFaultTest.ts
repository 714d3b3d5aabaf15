import { act } from '@testing-library/react-native';
import { now } from '~/platform/clock';
import { isOrderOutcomePending } from '~/trading/data/orders/runOrder';
import { type InstrumentPrice } from '~/trading/data/prices/InstrumentPrice';
import { type Sandbox } from '~sandbox';
import {
  type AccountBooks,
  findListDifferences,
  findLiveValueDifferences,
  findOrderViolations,
  findRepeatedWrites,
} from './findOrderViolations';
import { getVisibleInstruments, type HeadlessApp, openHeadlessApp } from './openHeadlessApp';
import { type RecordedCall } from './interceptNetwork';
import { findLeakedTokens } from './findLeakedTokens';
import { createFaultScenario, type ScenarioEvent, testedAccounts } from './createFaultScenario';

/**
 * Time in which the socket reconnects after the last fault. It may miss two heartbeats before it is closed, and then
 * waits for the longest reconnection delay.
 */
const RECOVERY_MS = 2 * 5000 + 3000;
const SETTLING_MS = 5000;
/** Maximum time that a write request waits for its response. */
const RESPONSE_TIMEOUT_MS = 31_000;

const isOrderRequest = ({ method, path }: RecordedCall) => method !== 'GET' && path.startsWith('/api/gateway/');

/** Runs the scenario of a seed. Returns the rules that were broken and a log of all events. */
export async function runOrderFaultTest(
  seed: number,
  sandbox: Sandbox,
): Promise<{ violations: string[]; eventLog: string[] }> {
  const { events, listSources, failingReads, durationMs } = createFaultScenario(seed);
  const app = await openHeadlessApp(seed, listSources, sandbox);
  try {
    await app.advanceUntil(now() + 5000);
    const start = now();
    app.network.setOutageAfterWrite({ isTrigger: isOrderRequest, reads: failingReads });
    for (const event of events) {
      await app.advanceUntil(start + event.at);
      await app.applyEvent(event);
    }
    await app.advanceUntil(start + durationMs);
    sandbox.control.endFaults();
    app.network.setOutageAfterWrite(undefined);
    await waitUntilSettled(app);

    const allBooks = () => testedAccounts.map((name) => getAccountBooks(sandbox, app.getAccountByName(name).id));
    const violations = [
      ...(await findScreenViolations(app, sandbox)),
      ...(await retryFailedLists(app, sandbox)),
      ...(await checkAppAfterRecovery(app, sandbox)),
      ...app.acceptedOrders.flatMap((order) => findOrderViolations(order, app.network.calls, allBooks(), start)),
      ...findRepeatedWrites(app.network.calls),
      ...findLeakedTokens(app.logs, app.network.calls),
    ];
    return { violations, eventLog: describeEvents(app, events, start) };
  } finally {
    app.close();
  }
}

/**
 * Waits until all pending requests have ended, the retry delays are over, and the streams have had time to reconnect.
 */
async function waitUntilSettled({ network, advanceUntil }: HeadlessApp) {
  const faultsEndedAt = now();
  while (network.getPendingCalls().some(({ at }) => at <= faultsEndedAt) && now() < faultsEndedAt + RESPONSE_TIMEOUT_MS)
    await advanceUntil(now() + 500);
  const retryAfter = network.calls.map(({ retryAfter: quietUntil = 0 }) => quietUntil);
  await advanceUntil(Math.max(now(), faultsEndedAt + RECOVERY_MS, ...retryAfter) + SETTLING_MS);
}

const getAccountBooks = ({ control }: Sandbox, id: string | undefined) => control.books(id!) as AccountBooks;

async function findScreenViolations(app: HeadlessApp, sandbox: Sandbox) {
  const account = testedAccounts.map(app.getAccountByName).find(({ id }) => id === app.getLists().accountId)!;
  const { id, server } = account;
  const prices = await sandbox.fetch(
    `${sandbox.url}/api/gateway/v4/user/accounts/${server}/${id}/prices` +
      `?instruments=${getVisibleInstruments(account).join()}&includeHomeConversions=true`,
    { headers: { authorization: `Bearer ${sandbox.control.token().accessToken}` } },
  );
  // The order history from the GraphQL service isn't reloaded after every change.
  if (app.listSources.orders) {
    await act(async () => void app.getLists().orders.reload());
    await app.advanceUntil(now() + 2000);
  }
  const books = getAccountBooks(sandbox, id);
  return [
    ...findLiveValueDifferences(books, (await prices.json()) as InstrumentPrice[]),
    ...findListDifferences(app.getLists(), app.listSources, books),
  ];
}

/** A list may show an error, but only if "Try again" fixes it. */
async function retryFailedLists(app: HeadlessApp, sandbox: Sandbox) {
  const getFailedLists = () => {
    const { trades, pendingOrders, orders } = app.getLists();
    return [trades, pendingOrders, orders].filter(({ error }) => error);
  };
  if (getFailedLists().length === 0) return [];
  // The first attempt may still use a token that has just expired.
  for (let attempts = 0; attempts < 2 && getFailedLists().length > 0; attempts++) {
    await act(async () => getFailedLists().forEach((list) => void list.reload()));
    await app.advanceUntil(now() + 2000);
  }
  if (getFailedLists().length > 0) return ['"Try again" does not reload the lists'];
  return findListDifferences(app.getLists(), app.listSources, getAccountBooks(sandbox, app.getLists().accountId));
}

/**
 * Opens and closes the markets, because values that don't change would be correct even if the streams no longer worked.
 * Then checks that new orders can be sent.
 */
async function checkAppAfterRecovery(app: HeadlessApp, sandbox: Sandbox) {
  for (const marketsOpen of [true, false]) {
    await app.applyEvent({ at: now(), marketsOpen });
    await app.advanceUntil(now() + 1000);
  }
  await app.advanceUntil(now() + SETTLING_MS);
  const violations = (await findScreenViolations(app, sandbox)).map(
    (violation) => `after the last fault, ${violation}`,
  );

  const isBlocked = () => testedAccounts.some((name) => isOrderOutcomePending(app.getAccountByName(name)));
  const giveUpAt = now() + RESPONSE_TIMEOUT_MS;
  while (isBlocked() && now() < giveUpAt) await app.advanceUntil(now() + 1000);
  return isBlocked() ? [...violations, 'new orders can no longer be sent'] : violations;
}

function describeEvents({ network, acceptedOrders }: HeadlessApp, events: ScenarioEvent[], start: number) {
  const allEvents = [
    ...events.map(({ at, ...event }) => ({ at, text: JSON.stringify(event) })),
    ...network.calls.map(({ at, method, path, status = 'no response' }) => ({
      at: at - start,
      text: `${method} ${path}: ${status}`,
    })),
  ];
  return [
    ...allEvents.sort((a, b) => a.at - b.at).map(({ at, text }) => `${(at / 1000).toFixed(2)} s  ${text}`),
    ...acceptedOrders.map(({ plan, outcome = 'no message' }) => `${plan.name} (${plan.kind}): ${outcome}`),
  ];
}
