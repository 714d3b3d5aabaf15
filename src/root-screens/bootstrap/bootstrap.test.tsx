/*
 * Runs complete root screens against a fake host bridge. `mount` installs the bridge with the
 * stored settings, renders the screen and advances the fake clock until the settings are read. The
 * tests then check what the host received in `host.sent` and answer with `host.send`. Timers only
 * advance through `advanceTime`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentType } from 'react';
import { type Auth, useAuth } from '~/app-shell/auth';
import { wait } from '~/platform/clock';
import { type CrashReport, installCrashReporter } from '~/platform/crashReporting';
import { installFakeBridge } from '../../app-shell/fakeBridge';
import { type AppConfig, Module, useAppConfig } from '../../app-shell/trading-config';
import { BootstrapFundingModule } from './BootstrapFundingModule';
import { BootstrapQuenroModule } from './BootstrapQuenroModule';

/** Mounts a root screen as the host does, and waits until its settings are available. */
async function mount<P extends object>(Screen: ComponentType<P>, properties: P, stored: unknown = {}) {
  const host = installFakeBridge({ syncStorage: () => Promise.resolve(stored) });
  render(<Screen {...properties} />);
  await advanceTime(100);
  return host;
}

/**
 * The async variant also lets promises settle between timers, and `act` applies the state updates
 * that follow.
 */
const advanceTime = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  installCrashReporter();
});

// Columns: name, account stored by the host, account that the screens get, and account sent back.
// The server is added on the way in and removed on the way out. For `NOT_AVAILABLE`, the stored
// fund `demo` isn't kept: the screens get an empty ID, `LIVE` and division -1.
test.each([
  [
    'practice account',
    { id: '9', type: 'KGM', fund: 'DEMO', division: 13 },
    { id: '9', type: 'KGM', fund: 'DEMO', server: 'torvek-demo', division: 13 },
    { id: '9', type: 'KGM', fund: 'DEMO', division: 13 },
  ],
  [
    'live account on its own server',
    { id: '8', type: 'KJ', fund: 'LIVE', division: 0 },
    { id: '8', type: 'KJ', fund: 'LIVE', server: 'kj', division: 0 },
    { id: '8', type: 'KJ', fund: 'LIVE', division: 0 },
  ],
  [
    'no selected account',
    { id: 'NOT_AVAILABLE', type: 'ELSE', fund: 'demo' },
    { id: '', type: undefined, fund: 'LIVE', server: undefined, division: -1 },
    { id: '', type: undefined, fund: 'LIVE', division: -1 },
  ],
])(
  'passes the selected account from the host app to the trading screens (%s)',
  async (_name, stored, expected, sent) => {
    let config!: AppConfig;
    const callbacks = new Set<unknown>();
    const Probe = () => {
      config = useAppConfig();
      callbacks.add(config.selectAccount).add(useAuth().getAccessToken);
      return null;
    };
    const host = await mount(
      BootstrapQuenroModule(Probe, Module.AccountsList),
      {},
      { environment: 'UAT', nativeSelectedAccount: stored },
    );
    expect(config).toMatchObject({ module: 'AccountsList', environment: 'uat', selectedAccount: expected });

    config.selectAccount(config.selectedAccount);
    expect(host.sent).toEqual([{ type: 'NATIVE_SELECT_ACCOUNT', account: sent }]);

    host.send({ type: 'BRIDGE_STATE', payload: { theme: 'light' } });
    expect(config.theme).toBe('light');
    // One `selectAccount` and one `getAccessToken`: neither got a new identity when the theme
    // changed.
    expect(callbacks.size).toBe(2);
  },
);

test('shows an error with a reload button if a screen fails to render', async () => {
  const reports: CrashReport[] = [];
  installCrashReporter((report) => reports.push(report));
  const errors = jest.spyOn(console, 'error').mockImplementation();
  const Failing = ({ token }: { token: string }) => {
    throw new Error(`No response for Bearer ${token}`);
  };
  const host = await mount(BootstrapFundingModule(Failing), { token: 'abc123' });
  errors.mockRestore();

  expect(screen.getByText('Something went wrong')).toBeOnTheScreen();
  // `stack` is React's component stack rather than the error's own, which is why it names
  // `ErrorBoundary`.
  expect(host.sent).toEqual([
    { type: 'LOG_ERROR', message: 'No response for [removed]', stack: expect.stringContaining('ErrorBoundary') },
  ]);
  expect(reports).toEqual([expect.objectContaining({ version: expect.stringMatching(/^\d+\.\d+/) })]);
  expect(JSON.stringify(reports)).not.toContain('abc123');

  fireEvent.press(screen.getByRole('button', { name: 'Reload' }));
  expect(host.sent.at(-1)).toEqual({ type: 'RELOAD_APP' });
});

// Columns: time until a token arrives after the last screen has closed, time until the next screen opens, and time that
// its settings take to load, all in milliseconds.
test.each([
  ['reopened after 900 ms', 500, 900, 3000, 'last'],
  ['reopened after a second', 0, 1000, 0, undefined],
  ['token received after a second', 1000, 1500, 0, undefined],
])(
  'keeps the last access token only if the next screen opens within a second (%s)',
  async (_, respondedAt, reopenedAt, settingsMs, expected) => {
    let auth!: Auth;
    const Screen = BootstrapFundingModule(() => {
      auth = useAuth();
      return null;
    });
    const host = await mount(Screen, {});
    screen.unmount();
    await advanceTime(respondedAt);
    // The screen is closed, but `auth` still holds its function, so a token can be requested and
    // answered after unmounting.
    const pendingToken = auth.getAccessToken();
    host.send({ type: 'AUTH_RESPONSE', payload: { accessToken: 'last' } });
    expect(await pendingToken).toBe('last');
    // Waits for the rest of the time, in the first row 900 - 500 = 400 ms. In the last row the
    // token is only 500 ms old on reopening, but is dropped, because the second counts from
    // closing.
    await advanceTime(reopenedAt - respondedAt);

    // In the first row the settings take 3000 ms, yet the token is kept, because `RootScreen`
    // registers itself on mounting and not once the settings are there.
    await mount(Screen, {}, wait(settingsMs));
    await advanceTime(settingsMs);
    const nextToken = auth.getAccessToken();
    // This host never sends a token, so without a kept one the request has to end with undefined
    // within this time.
    await advanceTime(5000);
    expect(await nextToken).toBe(expected);
  },
);
