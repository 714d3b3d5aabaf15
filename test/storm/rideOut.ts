import { act } from '@testing-library/react-native';
import { now } from '~/platform/clock';
import { isOutcomeOpen } from '~/trading/data/orders/runOrder';
import { type InstrumentPrice } from '~/trading/data/prices/InstrumentPrice';
import { type Sandbox } from '~sandbox';
import { type Books, judgeCalls, judgeFigures, judgeLists, judgeWish } from './judge';
import { type App, instrumentsOf, openApp } from './openApp';
import { type Call } from './line';
import { judgeSecrets } from './secrets';
import { accounts, drawStorm, type Happening } from './weather';

/** After the last fault the socket may miss two beats before it is given up, and then waits for the longest pause. */
const RECOVERY_MS = 2 * 5000 + 3000;
const QUIET_MS = 5000;
/** So long a write may wait for its answer. */
const PATIENCE_MS = 31_000;

const isOrder = ({ method, path }: Call) => method !== 'GET' && path.startsWith('/api/gateway/');

/** Lives through the storm of one seed. Tells which rules were broken, and what happened. */
export async function rideOut(seed: number, sandbox: Sandbox): Promise<{ complaints: string[]; story: string[] }> {
  const { happenings, origins, failingReads, end } = drawStorm(seed);
  const app = await openApp(seed, origins, sandbox);
  try {
    await app.passUntil(now() + 5000);
    const start = now();
    app.line.expectTurn({ after: isOrder, reads: failingReads });
    for (const happening of happenings) {
      await app.passUntil(start + happening.at);
      await app.live(happening);
    }
    await app.passUntil(start + end);
    sandbox.control.endFaults();
    app.line.expectTurn(undefined);
    await waitForQuiet(app);

    const allBooks = () => accounts.map((name) => booksOf(sandbox, app.named(name).id));
    const complaints = [
      ...(await judgeScreen(app, sandbox)),
      ...(await tryAgain(app, sandbox)),
      ...(await goOn(app, sandbox)),
      ...app.wishes.flatMap((wish) => judgeWish(wish, app.line.calls, allBooks(), start)),
      ...judgeCalls(app.line.calls),
      ...judgeSecrets(app.logs, app.line.calls),
    ];
    return { complaints, story: storyOf(app, happenings, start) };
  } finally {
    app.close();
  }
}

/** It is quiet only when the waits that the faults have caused are over, too. */
async function waitForQuiet({ line, passUntil }: App) {
  const over = now();
  while (line.waiting().some(({ at }) => at <= over) && now() < over + PATIENCE_MS) await passUntil(now() + 500);
  const retryAfter = line.calls.map(({ quietUntil = 0 }) => quietUntil);
  await passUntil(Math.max(now(), over + RECOVERY_MS, ...retryAfter) + QUIET_MS);
}

const booksOf = ({ control }: Sandbox, id: string | undefined) => control.books(id!) as Books;

async function judgeScreen(app: App, sandbox: Sandbox) {
  const account = accounts.map(app.named).find(({ id }) => id === app.lists().accountId)!;
  const { id, server } = account;
  const prices = await sandbox.fetch(
    `${sandbox.url}/api/gateway/v4/user/accounts/${server}/${id}/prices` +
      `?instruments=${instrumentsOf(account).join()}&includeHomeConversions=true`,
    { headers: { authorization: `Bearer ${sandbox.control.token().accessToken}` } },
  );
  // The service's history is read again by who turns to it.
  if (app.origins.orders) {
    await act(async () => void app.lists().orders.reload());
    await app.passUntil(now() + 2000);
  }
  const books = booksOf(sandbox, id);
  return [
    ...judgeFigures(books, (await prices.json()) as InstrumentPrice[]),
    ...judgeLists(app.lists(), app.origins, books),
  ];
}

/** A list may say that it couldn't be read, if "Try again" mends it. */
async function tryAgain(app: App, sandbox: Sandbox) {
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
  return judgeLists(app.lists(), app.origins, booksOf(sandbox, app.lists().accountId));
}

/** Figures that stand still are right without a stream, too: so they move once more. And orders can be sent again. */
async function goOn(app: App, sandbox: Sandbox) {
  for (const marketsOpen of [true, false]) {
    await app.live({ at: now(), marketsOpen });
    await app.passUntil(now() + 1000);
  }
  await app.passUntil(now() + QUIET_MS);
  const complaints = (await judgeScreen(app, sandbox)).map((complaint) => `after the storm ${complaint}`);

  const isBlocked = () => accounts.some((name) => isOutcomeOpen(app.named(name)));
  const last = now() + PATIENCE_MS;
  while (isBlocked() && now() < last) await app.passUntil(now() + 1000);
  return isBlocked() ? [...complaints, 'nothing can be sent any more'] : complaints;
}

function storyOf({ line, wishes }: App, happenings: Happening[], start: number) {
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
