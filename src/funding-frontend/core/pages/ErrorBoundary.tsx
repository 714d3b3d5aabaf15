import { type ReactNode } from 'react';
import { FailureBoundary } from '~/page-kit';
import { crashReporting } from '~/platform/crashReporting';
import { useLogger } from '../logging/useLogger';
import { CriticalError } from './CriticalError';
import { type TellLastPayment } from './lastPayment';

type Props = {
  children?: ReactNode;
  /** Called before the children are drawn again. */
  onReset?: () => void;
  onClose?: () => void;
  lastPayment?: TellLastPayment;
};

/** Shows the critical error in place of a flow that fails to draw. */
export function ErrorBoundary({ children, onReset, onClose = () => undefined, lastPayment }: Props) {
  const { logError } = useLogger();
  return (
    <FailureBoundary
      onFailure={(error, errorInfo) => {
        logError('[HALVIX] ErrorBoundary: ', { error, errorInfo });
        crashReporting.captureException(error, errorInfo);
      }}
      fallback={(reset) => (
        <CriticalError
          lastPayment={lastPayment}
          onNavbarClose={onClose}
          onReload={() => {
            onReset?.();
            reset();
          }}
        />
      )}
    >
      {children}
    </FailureBoundary>
  );
}
