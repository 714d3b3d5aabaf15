import { type ReactNode } from 'react';
import { FailureBoundary } from '~/page-kit';
import { crashReporting } from '~/platform/crashReporting';
import { FailurePage } from './pages/FailurePage';

/** When a page fails, or its code can't be loaded, the menus stay, and the page can be tried again. */
export const PageBoundary = ({ children }: { children: ReactNode }) => (
  <FailureBoundary
    onFailure={(error, info) => crashReporting.captureException(error, info)}
    fallback={(reset) => <FailurePage onReload={reset} />}
  >
    {children}
  </FailureBoundary>
);
