import { type ReactNode } from 'react';
import { BaseErrorBoundary } from '~/page-kit';
import { crashReporting } from '~/platform/crashReporting';
import { PortalErrorPage } from './pages/PortalErrorPage';

/** If a page fails or its code can't be loaded, the menus stay and the user can try again. */
export const PageErrorBoundary = ({ children }: { children: ReactNode }) => (
  <BaseErrorBoundary
    onFailure={(error, info) => crashReporting.captureException(error, info)}
    fallback={(reset) => <PortalErrorPage onReload={reset} />}
  >
    {children}
  </BaseErrorBoundary>
);
