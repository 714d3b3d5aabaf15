import { act } from '@testing-library/react-native';
import { now } from '~/platform/clock';
import { isOutcomePending } from '~/trading/data/orders/runOrder';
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

/** After the last fault the socket may miss two beats before it is given up, and then waits for the longest pause. */
const RECOVERY_MS = 2 * 5000 + 3000;
const SETTLING_MS = 5000;
/** So long a write may wait for its answer. */
const RESPONSE_TIMEOUT_MS = 31_000;

const isOrderRequest = ({ method, path }: RecordedCall) => method !== 'GET' && path.startsWith('/api/gateway/');

/** Lives through the storm of one seed. Tells which rules were broken, and what happened. */
export async function runOrderFaultTest(
  seed: number,
  sandbox: Sandbox,
): Promise<{ complaints: string[]; story: string[] }> {
  const { happenings, origins, failingReads, end } = createFaultScenario(seed);
  const app = await openHeadlessApp(seed, origins, sandbox);
  try {
    await app.passUntil(now() + 5000);
    const start = now();
    app.line.setOutageAfterWrite({ after: isOrderRequest, reads: failingReads });
    for (const happening of happenings) {
      await app.passUntil(start + happening.at);
      await app.applyEvent(happening);
    }
    await app.passUntil(start + end);
    sandbox.control.endFaults();
    app.line.setOutageAfterWrite(undefined);
    await waitUntilSettled(app);

    const allBooks = () => testedAccounts.map((name) => getAccountBooks(sandbox, app.named(name).id));
    const complaints = [
      ...(await findScreenViolations(app, sandbox)),
      ...(await retryFailedLists(app, sandbox)),
      ...(await checkAppAfterRecovery(app, sandbox)),
      ...app.wishes.flatMap((wish) => findOrderViolations(wish, app.line.calls, allBooks(), start)),
      ...findRepeatedWrites(app.line.calls),
      ...findLeakedTokens(app.logs, app.line.calls),
    ];
    return { complaints, story: describeEvents(app, happenings, start) };
  } finally {
    app.close();
  }
}

/** It is quiet only when the waits that the faults have caused are over, too. */
async function waitUntilSettled({ line, passUntil }: HeadlessApp) {
  const over = now();
  while (line.getPendingCalls().some(({ at }) => at <= over) && now() < over + RESPONSE_TIMEOUT_MS)
    await passUntil(now() + 500);
  const retryAfter = line.calls.map(({ quietUntil = 0 }) => quietUntil);
  await passUntil(Math.max(now(), over + RECOVERY_MS, ...retryAfter) + SETTLING_MS);
}

const getAccountBooks = ({ control }: Sandbox, id: string | undefined) => control.books(id!) as AccountBooks;

async function findScreenViolations(app: HeadlessApp, sandbox: Sandbox) {
  const account = testedAccounts.map(app.named).find(({ id }) => id === app.lists().accountId)!;
  const { id, server } = account;
  const prices = await sandbox.fetch(
    `${sandbox.url}/api/gateway/v4/user/accounts/${server}/${id}/prices` +
      `?instruments=${getVisibleInstruments(account).join()}&includeHomeConversions=true`,
    { headers: { authorization: `Bearer ${sandbox.control.token().accessToken}` } },
  );
  // The service's history is read again by who turns to it.
  if (app.origins.orders) {
    await act(async () => void app.lists().orders.reload());
    await app.passUntil(now() + 2000);
  }
  const books = getAccountBooks(sandbox, id);
  return [
    ...findLiveValueDifferences(books, (await prices.json()) as InstrumentPrice[]),
    ...findListDifferences(app.lists(), app.origins, books),
  ];
}

/** A list may say that it couldn't be read, if "Try again" mends it. */
async function retryFailedLists(app: HeadlessApp, sandbox: Sandbox) {
  const failed = () => {
    const { trades, pendingOrders, orders } = app.lists();
    return [trades, pendingOrders, orders].filter(({ error }) => error);
  };
  if (failed().length === 0) return [];
  // The first try may go out with a token that has ended a moment ago.
  for (let tries = 0; tries < 2 && failed().length > 0; tries++) {
    await act(async () => failed().forEach((list) => void list.reload()));
    await app.passUntil(now() + 2000);
  }
  if (failed().length > 0) return ['"Try again" mends nothing'];
  return findListDifferences(app.lists(), app.origins, getAccountBooks(sandbox, app.lists().accountId));
}

/** Figures that stand still are right without a stream, too: so they move once more. And orders can be sent again. */
async function checkAppAfterRecovery(app: HeadlessApp, sandbox: Sandbox) {
  for (const marketsOpen of [true, false]) {
    await app.applyEvent({ at: now(), marketsOpen });
    await app.passUntil(now() + 1000);
  }
  await app.passUntil(now() + SETTLING_MS);
  const complaints = (await findScreenViolations(app, sandbox)).map((complaint) => `after the storm ${complaint}`);

  const isBlocked = () => testedAccounts.some((name) => isOutcomePending(app.named(name)));
  const last = now() + RESPONSE_TIMEOUT_MS;
  while (isBlocked() && now() < last) await app.passUntil(now() + 1000);
  return isBlocked() ? [...complaints, 'nothing can be sent any more'] : complaints;
}

function describeEvents({ line, wishes }: HeadlessApp, happenings: ScenarioEvent[], start: number) {
  const events = [
    ...happenings.map(({ at, ...happening }) => ({ at, text: JSON.stringify(happening) })),
    ...line.calls.map(({ at, method, path, status = 'no answer' }) => ({
      at: at - start,
      text: `${method} ${path}: ${status}`,
    })),
  ];
  return [
    ...events.sort((a, b) => a.at - b.at).map(({ at, text }) => `${(at / 1000).toFixed(2)} s  ${text}`),
    ...wishes.map(({ plan, outcome = 'nothing said' }) => `${plan.name} (${plan.kind}): ${outcome}`),
  ];
}
