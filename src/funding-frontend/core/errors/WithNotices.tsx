import { type ReactNode } from 'react';
import { InlineNotificationWrapper } from '../notices/InlineNotificationWrapper';
import { ErrorHandlingProvider } from './ErrorHandlingProvider';

/** For what covers the page: what goes wrong is told where the user looks. */
export const WithNotices = ({ children }: { children: ReactNode }) => (
  <InlineNotificationWrapper>
    <ErrorHandlingProvider inlineNotification>{children}</ErrorHandlingProvider>
  </InlineNotificationWrapper>
);
