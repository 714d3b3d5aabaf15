import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { type LateComponent } from '~/platform/lateComponent';
import { withoutSecrets } from '~/platform/secrets';
import { AuthWrapper, keepTokens } from '../../app-shell/auth';
import { NativeHostActionType } from '../../app-shell/host-messages';
import { StoreProvider, useDispatch, useThemeSelector } from '../../app-shell/store';
import { ErrorBoundary } from './ErrorBoundary';

type Props = {
  /** The store waits before it reads the host's settings: time in which their code can come and run. */
  ahead: readonly Pick<LateComponent<object>, 'preload'>[];
  children: ReactNode;
};

/** What stands around every root screen: the host's settings, its tokens, and a net for failures. */
export function RootScreen({ ahead, children }: Props) {
  const loadAhead = useEffectEvent(() => ahead.forEach(({ preload }) => preload?.()));
  useEffect(() => loadAhead(), []);
  // Here, since a screen is there before it has its settings.
  useEffect(keepTokens, []);
  return (
    <StoreProvider>
      <AuthWrapper>
        <Guarded>{children}</Guarded>
      </AuthWrapper>
    </StoreProvider>
  );
}

function Guarded({ children }: { children: ReactNode }) {
  const dispatch = useDispatch();
  const logError = (message: string, stack?: string) =>
    dispatch(withoutSecrets({ type: NativeHostActionType.LogError, message, stack }));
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
