import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { type LazyComponent } from '~/platform/lazyComponent';
import { redactSecrets } from '~/platform/secrets';
import { AuthWrapper, registerMountedScreen } from '../../app-shell/auth';
import { NativeHostActionType } from '../../app-shell/host-messages';
import { StoreProvider, useDispatch, useThemeSelector } from '../../app-shell/store';
import { ErrorBoundary } from './ErrorBoundary';

type Props = {
  /** Preloaded while the host's settings are being read. */
  componentsToPreload: readonly Pick<LazyComponent<object>, 'preload'>[];
  children: ReactNode;
};

/** Provides a root screen with the host's settings and tokens, and with an error boundary. */
export function RootScreen({ componentsToPreload, children }: Props) {
  const preloadComponents = useEffectEvent(() => componentsToPreload.forEach(({ preload }) => preload?.()));
  useEffect(() => preloadComponents(), []);
  // Called here instead of in `AuthWrapper`, because that is only mounted once the settings are available.
  useEffect(registerMountedScreen, []);
  return (
    <StoreProvider>
      <AuthWrapper>
        <ScreenErrorBoundary>{children}</ScreenErrorBoundary>
      </AuthWrapper>
    </StoreProvider>
  );
}

function ScreenErrorBoundary({ children }: { children: ReactNode }) {
  const dispatch = useDispatch();
  const logError = (message: string, stack?: string) =>
    dispatch(redactSecrets({ type: NativeHostActionType.LogError, message, stack }));
  return (
    <ErrorBoundary
      theme={useThemeSelector()}
      reloadApp={() => dispatch({ type: NativeHostActionType.ReloadApp })}
      logError={logError}
    >
      {children}
    </ErrorBoundary>
  );
}
