/*
 * Builds the providers that trading hooks need and connects them to a sandbox with a fresh scene.
 * The selected account is kept outside React, in a variable with a set of listeners. `Wrapper`
 * subscribes to it, so a test can switch accounts from outside and the providers below render
 * again with the new one.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { type ReactNode, useSyncExternalStore } from 'react';
import { type Auth, AuthContext } from '~/app-shell/auth';
import { AppConfig, type SelectedAccount } from '~/app-shell/trading-config';
import { Locale, PembloProvider, Theme } from '~/design-system';
import { AccountProvider } from '~/trading/data/account/AccountProvider';
import { EnvironmentProvider } from '~/trading/data/environment/useEnvironment';
import { InstrumentsServiceProvider } from '~/trading/data/instruments/InstrumentsServiceProvider';
import { QueryCacheProvider } from '~/platform/QueryCacheProvider';
import { wednesdayNoon, type Account, type Sandbox, type SandboxOptions } from '~sandbox';
import { connectAppToSandbox, startTestSandbox } from './connectAppToSandbox';

type TradingDataTestOptions = SandboxOptions & {
  /**
   * Each name is set to true in the remote configs. A given list replaces the default one, so
   * `enableZelmo` has to be repeated if it is still needed.
   */
  flags?: string[];
  /** Uses this sandbox instead of starting a new one. It is reset, but not closed after the test. */
  sandbox?: Sandbox;
  /** By default, each request gets a new token. */
  getAccessToken?: Auth['getAccessToken'];
};

/**
 * Provides the data layer of the trading app without any screens, with its own sandbox. Both use the same clock, which
 * only advances when `forward` is called.
 */
export async function setUpTradingDataTest({
  flags = ['enableZelmo'],
  sandbox: running,
  getAccessToken,
  ...options
}: TradingDataTestOptions = {}) {
  // `held` and the other options only apply to a new sandbox. One that is passed in just gets the
  // scene options, through the reset below.
  const sandbox = running ?? (await startTestSandbox({ held: true, ...options }));
  const { control } = sandbox;
  // The scene options come last, so a given `at` replaces Wednesday noon.
  const { accounts } = control.reset({ at: wednesdayNoon, ...pickSceneOptions(options) });
  const { forward } = connectAppToSandbox(sandbox);

  // Throws for an unknown name, so that a typing error fails here and not later as a missing
  // account.
  const getAccountByName = (name: string): Account => {
    const account = accounts.find(({ displayName }) => displayName === name);
    if (!account) throw new Error(`The sandbox has no account "${name}"`);
    return account;
  };

  // The scene must contain this account, or the setup itself fails.
  let selected: Pick<SelectedAccount, 'id' | 'server' | 'fund' | 'type'> = getAccountByName('Practice USD');
  const listeners = new Set<() => void>();
  const attributionEvents: unknown[] = [];

  const config = {
    environment: 'production',
    locale: Locale.en,
    theme: Theme.Dark,
    nativeConfigs: { language: Locale.en, remoteConfigs: Object.fromEntries(flags.map((flag) => [flag, true])) },
    sendAdjustEvent: (event: unknown) => void attributionEvents.push(event),
  } as unknown as AppConfig;
  const auth = { getAccessToken: getAccessToken ?? (async () => control.token().accessToken) } as Auth;

  function Wrapper({ children }: { children: ReactNode }) {
    const account = useSyncExternalStore(
      (listener) => {
        listeners.add(listener);
        return () => listeners.delete(listener);
      },
      () => selected,
    );
    // The account from the store goes to both `AppConfig` and `AccountProvider`, so they switch in
    // the same render.
    return (
      <AuthContext value={auth}>
        <AppConfig {...config} selectedAccount={account as SelectedAccount}>
          <EnvironmentProvider>
            <PembloProvider theme={Theme.Dark} locale={Locale.en}>
              <QueryCacheProvider>
                <AccountProvider account={account}>
                  <InstrumentsServiceProvider>{children}</InstrumentsServiceProvider>
                </AccountProvider>
              </QueryCacheProvider>
            </PembloProvider>
          </EnvironmentProvider>
        </AppConfig>
      </AuthContext>
    );
  }

  return {
    url: sandbox.url,
    control,
    clock: sandbox.clock,
    getAccountByName,
    /** Events that were sent to the attribution service. */
    attributionEvents,
    Wrapper,
    render: <Result,>(hook: () => Result) => renderHook(hook, { wrapper: Wrapper }),
    /** Selects another account, as the host does. */
    selectAccount: (account: typeof selected) => {
      // The account has to be replaced before the listeners are called, because React then
      // compares the new value with the previous one. Passing the same object again, even a
      // changed one, renders nothing.
      selected = account;
      for (const listener of listeners) listener();
    },
    forward,
    waitFor,
  };
}

/**
 * Leaves out undefined values, which would otherwise overwrite defaults when spread: `{ seed: 7,
 * at: undefined }` becomes `{ seed: 7 }`, and the default time stays.
 */
const pickSceneOptions = ({ scene, seed, at, division }: TradingDataTestOptions) =>
  Object.fromEntries(Object.entries({ scene, seed, at, division }).filter(([, value]) => value !== undefined));
