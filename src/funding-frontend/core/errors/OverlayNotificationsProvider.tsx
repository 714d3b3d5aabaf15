import { type ReactNode } from 'react';
import { BannerWrapper } from '~/page-kit';
import { InlineNotificationWrapper } from '../notifications/InlineNotificationWrapper';
import { ErrorHandlingProvider } from './ErrorHandlingProvider';

/** For what covers the page: what there is to know, and what goes wrong, is told where the user looks. */
export const OverlayNotificationsProvider = ({ children }: { children: ReactNode }) => (
  <BannerWrapper isHub coversPage>
    <InlineNotificationWrapper>
      <ErrorHandlingProvider inlineNotification>{children}</ErrorHandlingProvider>
    </InlineNotificationWrapper>
  </BannerWrapper>
);
