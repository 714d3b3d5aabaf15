import { render, renderHook } from '@testing-library/react-native';
import { type ReactElement, type ReactNode } from 'react';
import { type Auth, AuthContext } from '~/app-shell/auth';
import { Locale, Theme } from '~/design-system';
import { CacheProvider } from '~/funding-frontend/core/api/CacheProvider';
import { FundingApiContext, FundingSource, useFundingApi } from '~/funding-frontend/core/api/FundingApiContext';
import { appEnvOf, HalvixProvider } from '~/funding-frontend/core/bootstrap/HalvixProvider';
import { type Place, PlaceProvider } from '~/page-kit/place';
import { Bootstrap } from '~/funding-frontend/flow/Bootstrap';
import { type Sandbox, type SandboxOptions } from '~sandbox';
import { liveBy, sandboxForTest } from './liveBy';
import { signedIn } from './signedIn';

type Options = SandboxOptions & {
  /** The accounts that the screens are for. */
  fund?: 'live' | 'demo';
  place?: Place;
  locale?: Locale;
  getAccessToken?: Auth['getAccessToken'];
  /** One that runs already. */
  sandbox?: Sandbox;
};

/** The portal calls in a name of its own, and keeps no answers. */
const InPortal = ({ children }: { children: ReactNode }) => (
  <FundingApiContext value={{ ...useFundingApi(), source: FundingSource.HUB }}>{children}</FundingApiContext>
);

/**
 * What stands around every funding screen, without a flow: for components and accessors. Sandbox and app live by one
 * held clock, which `forward` moves.
 */
export async function startFunding({
  fund = 'live',
  place = 'phone',
  locale = Locale.en,
  getAccessToken,
  sandbox: running,
  ...scene
}: Options = {}) {
  const sandbox = running ?? (await sandboxForTest({ held: true, ...scene }));
  const { forward } = liveBy(sandbox);
  const { control } = sandbox;
  const logout = jest.fn();
  const auth = { ...signedIn(sandbox, logout), ...(getAccessToken && { getAccessToken }) };

  const Wrapper = ({ children }: { children: ReactNode }) => (
    <AuthContext value={auth}>
      <Bootstrap theme={Theme.Dark} locale={locale}>
        <PlaceProvider place={place}>
          <HalvixProvider appEnv={appEnvOf(fund)} dispatchListenerRef={null}>
            {place === 'portal' ? <InPortal>{children}</InPortal> : <CacheProvider>{children}</CacheProvider>}
          </HalvixProvider>
        </PlaceProvider>
      </Bootstrap>
    </AuthContext>
  );
  return {
    control,
    forward,
    logout,
    Wrapper,
    render: (screen: ReactElement) => render(screen, { wrapper: Wrapper }),
    renderHook: <Result,>(hook: () => Result) => renderHook(hook, { wrapper: Wrapper }),
  };
}
