import { type ReactNode } from 'react';
import { withoutSecrets } from '~/platform/secrets';
import { AuthWrapper } from '../../app-shell/auth';
import { NativeHostActionType } from '../../app-shell/host-messages';
import { StoreProvider, useDispatch, useThemeSelector } from '../../app-shell/store';
import { ErrorBoundary } from './ErrorBoundary';

/** What stands around every root screen: the host's settings, its tokens, and a net for failures. */
export const RootScreen = ({ children }: { children: ReactNode }) => (
  <StoreProvider>
    <AuthWrapper>
      <Guarded>{children}</Guarded>
    </AuthWrapper>
  </StoreProvider>
);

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
