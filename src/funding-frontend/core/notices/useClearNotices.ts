import { BannerActionType, useBannerDispatch } from './bannerStack';
import { InlineNotificationActionType, useInlineNotificationDispatch } from './inlineNotificationStack';

/** For a new try: what was wrong the last time would be taken for the outcome of this one. */
export function useClearNotices() {
  const showBanner = useBannerDispatch();
  const showNotification = useInlineNotificationDispatch();
  return () => {
    showBanner({ type: BannerActionType.CLEAR_BANNERS });
    showNotification({ type: InlineNotificationActionType.CLEAR_NOTIFICATIONS });
  };
}
