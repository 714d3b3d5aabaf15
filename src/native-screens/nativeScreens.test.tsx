/*
 * Runs whole screens against a sandbox of the engine, in time that the tests advance themselves.
 * `open` starts the sandbox, connects the app to it and renders a screen in a host. Tests then
 * cause faults or change data through `sandbox.control`, change the screen through `host`, and
 * wait with helpers that move the time forward in small steps. The helpers share `advanceTime`,
 * which `open` assigns, so each test must call `open` first. Some tests open the splash screen
 * first, so that a fault is in place before the tested screen is rendered.
 */
import { focusManager } from '@tanstack/react-query';
import { fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { installCrashReporter } from '~/platform/crashReporting';
import { rootScreens } from '~/root-screens';
import { type HostOptions } from '~host';
import { type SandboxOptions } from '~sandbox';
import { connectAppToSandbox, startTestSandbox } from '../../test/connectAppToSandbox';
import { renderHost } from '../../test/renderRootScreen';

/**
 * Months count from zero in `Date.UTC`, so the 0 means January. The fixed time keeps results such
 * as the "Open" badge independent of the real clock.
 */
const startTime = Date.UTC(2025, 0, 7, 14);
const practiceAccountId = '101-004-7000001-001';

let advanceTime: (ms: number) => Promise<void>;

/** Opens a detail screen for the engine's practice account. The test controls the time with `advanceTime`. */
async function open(name: string, { sandbox: scene, ...settings }: HostOptions & { sandbox?: SandboxOptions } = {}) {
  // `scene` is spread last, so a test can override the start time and `held`.
  const sandbox = await startTestSandbox({ at: startTime, held: true, ...scene });
  // Assigns the variable declared outside the function. The parentheses are required, because a
  // statement that starts with a brace would be parsed as a block.
  ({ forward: advanceTime } = connectAppToSandbox(sandbox));
  sandbox.control.prices({ hold: [{ instrument: 'EURUSD', bid: 1.1, offer: 1.1002 }] });
  // `screen` and `url` come after the spread settings and can't be overridden by them, whereas the
  // account can.
  const host = await renderHost({ account: 'Practice MARL', ...settings, screen: name, url: sandbox.url });
  return { sandbox, host, calls: (path: string) => sandbox.control.calls(`/api/engine/*${path}*`).length };
}

const pressButton = (name: string | RegExp) => userEvent.press(screen.getByRole('button', { name }));
/** Advances the time in steps of 100 ms until the check passes. */
const advanceUntil = (check: () => void) =>
  waitFor(async () => {
    // Time moves before the check, so even a check that would pass at once runs after at least 100
    // ms.
    await advanceTime(100);
    check();
  });
/**
 * Accepts texts that occur more than once, for which `getByText` would throw.
 */
const waitForTexts = (...texts: (string | RegExp)[]) =>
  advanceUntil(() => texts.forEach((text) => expect(screen.getAllByText(text).length).toBeGreaterThan(0)));

test('updates the transaction list when the account balance changes', async () => {
  const { sandbox, host } = await open('Transactions');
  await waitForTexts(/^Limit order/);
  // The test changes only the balance and never touches the list, so the new balance has to appear
  // by an automatic update.
  sandbox.control.balance({ account: practiceAccountId, balance: 10_000 });
  await advanceTime(6000);
  await waitForTexts('Balance: 10,000.00');

  await userEvent.press(screen.getAllByRole('button', { name: /^Market order filled Gold/ })[0]!);
  await advanceUntil(() => expect(host.screens).toHaveLength(2));
  await waitForTexts('Opened by: Market order filled', 'Trading revenue', 'Total fees', 'Trade P/L (USD)');
});

test('stops updating the transaction list after repeated errors until the user retries', async () => {
  const reports: unknown[] = [];
  installCrashReporter((report) => reports.push(report));
  const { sandbox, calls } = await open('Transactions');
  await waitForTexts(/^Limit order/);
  const before = calls('transactions');
  // 99 is far more than the number of requests expected, so the fault outlasts the automatic
  // attempts.
  sandbox.control.fault({ path: '*transactions*', kind: 'status', status: 500, times: 99 });
  await advanceTime(12_000);
  await waitForTexts('The data could not be loaded');
  await advanceTime(20_000);
  // Still three requests after a further 20 seconds, which shows that the updates have stopped and
  // not just slowed down.
  expect(calls('transactions') - before).toBe(3);
  expect(reports).toHaveLength(3);
  // The reports must not contain credentials or the account number.
  expect(JSON.stringify(reports)).not.toMatch(/sbx_|Bearer|7000001/);

  sandbox.control.endFaults();
  await pressButton('Try again');
  await waitForTexts(/^Limit order/);
  await advanceTime(6000);
  // Three failed requests and the user's retry make four, so a fifth proves that the automatic
  // updates have resumed.
  expect(calls('transactions') - before).toBeGreaterThan(4);
  installCrashReporter();
});

test.each(['summary', 'instruments'])(
  "the transaction list shows an error instead of an endless spinner if the account's %s can't be loaded",
  async (part) => {
    const { sandbox } = await open('Splash');
    // Registered before the list is rendered, so that it affects the first time the list loads
    // this part.
    sandbox.control.fault({ path: `*/${part}`, kind: 'status', status: 500, times: 2 });
    await renderHost({ account: 'Practice MARL', screen: 'Transactions', url: sandbox.url });
    await waitForTexts('The data could not be loaded');
    sandbox.control.endFaults();
    await pressButton('Try again');
    await waitForTexts(/^Limit order/);
  },
);

test.each(['summary', 'instruments', 'transactions'])(
  "the transaction list shows an error immediately if the %s can't be requested again for an hour",
  async (part) => {
    const { sandbox } = await open('Splash');
    // `Retry-After` is in seconds, so 3600 is one hour. Waiting that long before showing the error
    // would look like an endless spinner.
    const serviceUnavailable = { kind: 'status', status: 503, headers: { 'Retry-After': '3600' } } as const;
    sandbox.control.fault({ path: `*/${part}*`, ...serviceUnavailable });
    await renderHost({ account: 'Practice MARL', screen: 'Transactions', url: sandbox.url });
    await waitForTexts('The data could not be loaded');
    await pressButton('Try again');
    await waitForTexts(/^Limit order/);
  },
);

test('sorts the transaction list by the selected field', async () => {
  const { host } = await open('Transactions');
  await waitForTexts(/^Limit order/);
  // "Ticket " has seven characters, so `slice(7)` leaves the number: "Ticket 12" gives 12.
  const tickets = () => screen.getAllByText(/^Ticket \d+$/).map((row) => Number(String(row.props.children).slice(7)));
  const newest = tickets()[0]!;
  await pressButton('Reverse sort order');
  expect(tickets()[0]).toBe(1);
  await pressButton('Reverse sort order');
  expect(tickets()[0]).toBe(newest);
  await pressButton('Sort by: Date');
  await userEvent.press(screen.getByRole('checkbox', { name: 'Market' }));
  expect(screen.getByRole('button', { name: 'Sort by: Market' })).toBeOnTheScreen();

  // The second round checks that the menu can be opened and used again after it has already opened
  // a screen.
  for (const count of [1, 2]) {
    await pressButton('Show more');
    await pressButton('View full transaction history');
    await advanceUntil(() => expect(host.screens).toHaveLength(1 + count));
  }
  // Changes the language of the list that is already open. The German text for "Market" shows that
  // the selected sort field is kept.
  host.updateState({ locale: 'de' });
  await waitForTexts('Sortieren nach: Markt', /Kontostand/);
});

test('shows the daily financing of each position', async () => {
  const { host } = await open('DailyFinancing');
  await waitForTexts('Financing', 'Gold', /^Trade 41\d+/);
  // No position has this ID, so the screen has to offer a retry instead of loading forever.
  host.applySettings({ screen: 'DailyFinancing', properties: { transactionID: '9999' } });
  await waitForTexts('The data could not be loaded');
  expect(screen.getByRole('button', { name: 'Try again' })).toBeEnabled();
});

test('opens the details of a filled order that is too old for the transaction list', async () => {
  const { calls, host } = await open('OrderFill', {
    sandbox: { scene: 'long-history' },
    properties: { transactionID: '9' },
  });
  await advanceUntil(() => expect(host.screens).toHaveLength(1));
  await waitForTexts('Ticket: 9');
  // The fill must be found without searching through further transaction requests.
  expect(calls('transactions')).toBe(1);
});

test('never shows a filled order of the previous account after the account changes', async () => {
  await open('Splash');
  const fill = { accountID: practiceAccountId, transactionID: '8' };
  // Rendered directly instead of through the host, so that `rerender` keeps the same component
  // instance and changes only its account. Data kept from the previous account would show up here.
  render(<rootScreens.OrderFill {...fill} />);
  await waitForTexts('Ticket: 8');
  screen.rerender(<rootScreens.OrderFill {...fill} accountID="101-004-7000001-002" />);
  await waitForTexts('The data could not be loaded');
  expect(screen.queryByText('Ticket: 8')).toBeNull();
});

test('shows an instrument’s trading conditions, market hours and key information document', async () => {
  const { host } = await open('InstrumentInfo');
  await waitForTexts(
    'EUR/USD',
    '1,000',
    '5,000,000',
    '3.3%',
    '30:1',
    '5 Pips',
    '9.472 USD Charge',
    '2.139 USD Credit',
    'Open',
  );
  expect(screen.getByRole('link', { name: 'Download Key Information Document' })).toBeOnTheScreen();
  host.applySettings({ screen: 'InstrumentInfo', properties: { instrumentID: 'AAPL.US_USD' } });
  await waitForTexts('Apple', 'EQUITY US', 'Guaranteed Stop Loss Orders are not available');
  expect(screen.queryByRole('link')).toBeNull();
  // The instruments load successfully but lack this one, which must lead to the error view and not
  // to an endless spinner.
  host.applySettings({ screen: 'InstrumentInfo', properties: { instrumentID: 'NONE_USD' } });
  await waitForTexts('The data could not be loaded');
});

test('reloads financing costs and market hours automatically after an error', async () => {
  const { sandbox } = await open('Splash');
  // Only the extended info fails. The name therefore appears first, and the costs and hours must
  // follow without a press of "Try again".
  sandbox.control.fault({ path: '*/extendedInfo', kind: 'status', status: 500, times: 2 });
  await renderHost({ account: 'Practice MARL', screen: 'InstrumentInfo', url: sandbox.url });
  await waitForTexts('EUR/USD');
  await advanceTime(10_000);
  await waitForTexts('9.472 USD Charge', 'Open');
});

test("doesn't show a closed market as open", async () => {
  await open('InstrumentInfo', { sandbox: { scene: 'market-closed' } });
  // Waits for the market hours because the badge depends on the same data. Before they arrive, a
  // missing "Open" would prove nothing.
  await waitForTexts('EUR/USD', /^Market Hours/);
  expect(screen.queryByText('Open')).toBeNull();
});

test('still shows the same support code after the user returns from another app', async () => {
  const { sandbox } = await open('SupportCode');
  await waitForTexts(/^\d{6}$/);
  const code = String(screen.getByText(/^\d{6}$/).props.children);
  // Simulates leaving the app and returning. The final undefined makes `focusManager` detect the
  // focus by itself again.
  for (const isInFront of [false, true, undefined]) focusManager.setFocused(isInFront);
  await advanceTime(1000);
  expect(screen.getByText(code)).toBeOnTheScreen();
  sandbox.control.fault({ path: '*client-identification-code', kind: 'status', status: 500 });
  await pressButton('Refresh Code');
  await waitForTexts('Failed to get the support code, please refresh code.');
  expect(screen.queryByText(code)).toBeNull();
  const refresh = screen.getByRole('button', { name: 'Refresh Code' });
  // Presses twice in immediate succession, which must cause only one request.
  for (const button of [refresh, refresh]) fireEvent.press(button);
  await waitForTexts(/^\d{6}$/);
  // One request for the first code, one for the failed refresh and one for the double press.
  expect(sandbox.control.calls('*client-identification-code')).toHaveLength(3);
});

test('the splash screen shows that the user is being signed in', async () => {
  const { host } = await open('Splash', { properties: { mode: 'SignIn' } });
  await waitForTexts('Signing in...');
  host.applySettings({ screen: 'Splash', properties: { mode: 'None' } });
  // The pattern matches any text, so the screen must be free of text in this mode.
  await advanceUntil(() => expect(screen.queryByText(/./)).toBeNull());
});
