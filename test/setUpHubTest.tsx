import { render, renderHook } from '@testing-library/react-native';
import { type ReactElement, type ReactNode } from 'react';
import { AuthContext } from '~/app-shell/auth';
import { Locale, Theme } from '~/design-system';
import { type HostType, HostTypeProvider } from '~/page-kit/host-type';
import { Router } from '~/page-kit/router';
import { BootstrapHubModule } from '~/hub/shell/core/bootstrap/BootstrapHubModule';
import { type SandboxOptions } from '~sandbox';
import { connectAppToSandbox, startTestSandbox } from './connectAppToSandbox';
import { createSignedInAuth } from './createSignedInAuth';

type HubTestOptions = SandboxOptions & { appEnv?: 'live' | 'demo'; hostType?: HostType; locale?: Locale };

/**
 * Provides the context of a hub screen, for testing components and hooks. The sandbox and the app use the same clock,
 * which only advances when `forward` is called.
 */
export async function setUpHubTest({
  appEnv = 'live',
  hostType = 'phone',
  locale = Locale.en,
  ...scene
}: HubTestOptions = {}) {
  const sandbox = await startTestSandbox({ held: true, ...scene });
  const { forward } = connectAppToSandbox(sandbox);
  const { control } = sandbox;
  const logout = jest.fn();
  const auth = createSignedInAuth(sandbox, logout);
  const Wrapper = ({ children }: { children: ReactNode }) => (
    <AuthContext value={auth}>
      <HostTypeProvider hostType={hostType}>
        <Router>
          <BootstrapHubModule env="Prod" appEnv={appEnv} theme={Theme.Dark} locale={locale}>
            {children}
          </BootstrapHubModule>
        </Router>
      </HostTypeProvider>
    </AuthContext>
  );
  return {
    control,
    forward,
    logout,
    /** Returns the requests to a path of the hub's back end. */
    getHubCalls: (path: string) => control.calls(`/api/hub/${path}`),
    render: (screen: ReactElement) => render(screen, { wrapper: Wrapper }),
    renderHook: <Result,>(hook: () => Result) => renderHook(hook, { wrapper: Wrapper }),
  };
}
