import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { type LazyComponent } from '~/platform/lazyComponent';
import { redactSecrets } from '~/platform/secrets';
import { AuthWrapper, keepTokens } from '../../app-shell/auth';
import { NativeHostActionType } from '../../app-shell/host-messages';
import { StoreProvider, useDispatch, useThemeSelector } from '../../app-shell/store';
import { ErrorBoundary } from './ErrorBoundary';

type Props = {
  /** Loaded while the store waits before it reads the host's settings. */
  componentsToPreload: readonly Pick<LazyComponent<object>, 'preload'>[];
  children: ReactNode;
};

/** Provides the host's settings and tokens to a root screen, and an error boundary. */
export function RootScreen({ componentsToPreload, children }: Props) {
  const preloadComponents = useEffectEvent(() => componentsToPreload.forEach(({ preload }) => preload?.()));
  useEffect(() => preloadComponents(), []);
  // Called here, because a screen is mounted before its settings are available.
  useEffect(keepTokens, []);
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
