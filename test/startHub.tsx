import { render, renderHook } from '@testing-library/react-native';
import { type ReactElement, type ReactNode } from 'react';
import { AuthContext } from '~/app-shell/auth';
import { Locale, Theme } from '~/design-system';
import { type Place, PlaceProvider } from '~/page-kit/place';
import { Router } from '~/page-kit/router';
import { BootstrapHubModule } from '~/hub/shell/core/bootstrap/BootstrapHubModule';
import { type SandboxOptions } from '~sandbox';
import { liveBy, sandboxForTest } from './liveBy';
import { signedIn } from './signedIn';

type Options = SandboxOptions & { appEnv?: 'live' | 'demo'; place?: Place; locale?: Locale };

/**
 * What stands around every screen of the hub: for its components and accessors. Sandbox and app live by one held clock,
 * which `forward` moves.
 */
export async function startHub({ appEnv = 'live', place = 'phone', locale = Locale.en, ...scene }: Options = {}) {
  const sandbox = await sandboxForTest({ held: true, ...scene });
  const { forward } = liveBy(sandbox);
  const { control } = sandbox;
  const logout = jest.fn();
  const auth = signedIn(sandbox, logout);
  const Wrapper = ({ children }: { children: ReactNode }) => (
    <AuthContext value={auth}>
      <PlaceProvider place={place}>
        <Router>
          <BootstrapHubModule env="Prod" appEnv={appEnv} theme={Theme.Dark} locale={locale}>
            {children}
          </BootstrapHubModule>
        </Router>
      </PlaceProvider>
    </AuthContext>
  );
  return {
    control,
    forward,
    logout,
    /** How often the hub's back end was called so. */
    calls: (path: string) => control.calls(`/api/hub/${path}`),
    render: (screen: ReactElement) => render(screen, { wrapper: Wrapper }),
    renderHook: <Result,>(hook: () => Result) => renderHook(hook, { wrapper: Wrapper }),
  };
}
