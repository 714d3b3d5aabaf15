import { type ReactNode } from 'react';
import { BannerWrapper } from '~/page-kit';
import { InlineNotificationWrapper } from '../notifications/InlineNotificationWrapper';
import { ErrorHandlingProvider } from './ErrorHandlingProvider';

/** Shows banners and errors inside an overlay, because the overlay covers the banners of the page. */
export const OverlayNotificationsProvider = ({ children }: { children: ReactNode }) => (
  <BannerWrapper isHub coversPage>
    <InlineNotificationWrapper>
      <ErrorHandlingProvider inlineNotification>{children}</ErrorHandlingProvider>
    </InlineNotificationWrapper>
  </BannerWrapper>
);
