import { render, renderHook } from '@testing-library/react-native';
import { type ReactElement, type ReactNode } from 'react';
import { type Auth, AuthContext } from '~/app-shell/auth';
import { Locale, Theme } from '~/design-system';
import { CacheProvider } from '~/funding-frontend/core/api/CacheProvider';
import { FundingApiContext, FundingSource, useFundingApi } from '~/funding-frontend/core/api/FundingApiContext';
import { HalvixProvider, parseAppEnv } from '~/funding-frontend/core/bootstrap/HalvixProvider';
import { type HostType, HostTypeProvider } from '~/page-kit/host-type';
import { Bootstrap } from '~/funding-frontend/flow/Bootstrap';
import { type Sandbox, type SandboxOptions } from '~sandbox';
import { connectAppToSandbox, startTestSandbox } from './connectAppToSandbox';
import { createSignedInAuth } from './createSignedInAuth';

type FundingTestOptions = SandboxOptions & {
  /** Whether the screens are opened for a live or a demo account. */
  fund?: 'live' | 'demo';
  hostType?: HostType;
  locale?: Locale;
  getAccessToken?: Auth['getAccessToken'];
  /** Uses this sandbox instead of starting a new one. */
  sandbox?: Sandbox;
};

/** Requests from the portal have a different source, and their responses aren't cached. */
const PortalApiProvider = ({ children }: { children: ReactNode }) => (
  <FundingApiContext value={{ ...useFundingApi(), source: FundingSource.HUB }}>{children}</FundingApiContext>
);

/**
 * Provides the context of a funding screen, for testing components and hooks outside a deposit, withdrawal or transfer.
 * The sandbox and the app use the same clock, which only advances when `forward` is called.
 */
export async function setUpFundingTest({
  fund = 'live',
  hostType = 'phone',
  locale = Locale.en,
  getAccessToken,
  sandbox: running,
  ...scene
}: FundingTestOptions = {}) {
  const sandbox = running ?? (await startTestSandbox({ held: true, ...scene }));
  const { forward } = connectAppToSandbox(sandbox);
  const { control } = sandbox;
  const logout = jest.fn();
  const auth = { ...createSignedInAuth(sandbox, logout), ...(getAccessToken && { getAccessToken }) };

  const Wrapper = ({ children }: { children: ReactNode }) => (
    <AuthContext value={auth}>
      <Bootstrap theme={Theme.Dark} locale={locale}>
        <HostTypeProvider hostType={hostType}>
          <HalvixProvider appEnv={parseAppEnv(fund)} dispatchListenerRef={null}>
            {hostType === 'portal' ? (
              <PortalApiProvider>{children}</PortalApiProvider>
            ) : (
              <CacheProvider>{children}</CacheProvider>
            )}
          </HalvixProvider>
        </HostTypeProvider>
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
