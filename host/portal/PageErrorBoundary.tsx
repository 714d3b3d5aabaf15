import { type ReactNode } from 'react';
import { BaseErrorBoundary } from '~/page-kit';
import { crashReporting } from '~/platform/crashReporting';
import { PortalErrorPage } from './pages/PortalErrorPage';

/** Keeps the menus usable if a page fails or its code can't be loaded, and lets the user try again. */
export const PageErrorBoundary = ({ children }: { children: ReactNode }) => (
  <BaseErrorBoundary
    onFailure={(error, info) => crashReporting.captureException(error, info)}
    fallback={(reset) => <PortalErrorPage onReload={reset} />}
  >
    {children}
  </BaseErrorBoundary>
);
