import { type ReactNode } from 'react';
import { BaseErrorBoundary } from '~/page-kit';
import { crashReporting } from '~/platform/crashReporting';
import { useLogger } from '../logging/useLogger';
import { CriticalError } from './CriticalError';
import { type GetLastPaymentOutcome } from './lastPaymentOutcome';

type Props = {
  children?: ReactNode;
  /** Called when the user reloads the flow after an error, before the children are rendered again. */
  onReset?: () => void;
  onClose?: () => void;
  getLastPaymentOutcome?: GetLastPaymentOutcome;
};

/** Shows the critical error page if a flow fails to render. */
export function ErrorBoundary({ children, onReset, onClose = () => undefined, getLastPaymentOutcome }: Props) {
  const { logError } = useLogger();
  return (
    <BaseErrorBoundary
      onFailure={(error, errorInfo) => {
        logError('[HALVIX] ErrorBoundary: ', { error, errorInfo });
        crashReporting.captureException(error, errorInfo);
      }}
      fallback={(reset) => (
        <CriticalError
          getLastPaymentOutcome={getLastPaymentOutcome}
          onNavbarClose={onClose}
          onReload={() => {
            onReset?.();
            reset();
          }}
        />
      )}
    >
      {children}
    </BaseErrorBoundary>
  );
}
