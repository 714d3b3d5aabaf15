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
  flags?: string[];
  /** One that runs already and outlives the test; it begins the scene anew. */
  sandbox?: Sandbox;
  /** In place of a fresh token for each call. */
  getAccessToken?: Auth['getAccessToken'];
};

/**
 * The trading data layer without screens, against a sandbox of its own. Both live by one held clock,
 * which `forward` moves.
 */
export async function setUpTradingDataTest({
  flags = ['enableZelmo'],
  sandbox: running,
  getAccessToken,
  ...options
}: TradingDataTestOptions = {}) {
  const sandbox = running ?? (await startTestSandbox({ held: true, ...options }));
  const { control } = sandbox;
  const { accounts } = control.reset({ at: wednesdayNoon, ...pickSceneOptions(options) });
  const { forward } = connectAppToSandbox(sandbox);

  const named = (name: string): Account => {
    const account = accounts.find(({ displayName }) => displayName === name);
    if (!account) throw new Error(`The sandbox has no account "${name}"`);
    return account;
  };

  let selected: Pick<SelectedAccount, 'id' | 'server' | 'fund' | 'type'> = named('Practice USD');
  const listeners = new Set<() => void>();
  const sent: unknown[] = [];

  const config = {
    environment: 'production',
    locale: Locale.en,
    theme: Theme.Dark,
    nativeConfigs: { language: Locale.en, remoteConfigs: Object.fromEntries(flags.map((flag) => [flag, true])) },
    sendAdjustEvent: (event: unknown) => void sent.push(event),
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
    named,
    /** What the attribution service was told. */
    sent,
    Wrapper,
    render: <Result,>(hook: () => Result) => renderHook(hook, { wrapper: Wrapper }),
    /** As the host does when the user chooses another account. */
    select: (account: typeof selected) => {
      selected = account;
      for (const listener of listeners) listener();
    },
    forward,
    waitFor,
  };
}

const pickSceneOptions = ({ scene, seed, at, division }: TradingDataTestOptions) =>
  Object.fromEntries(Object.entries({ scene, seed, at, division }).filter(([, value]) => value !== undefined));
