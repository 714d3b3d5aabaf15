import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { BannerActionType, BannerWrapper, useBannerDispatch, useLocation } from '~/page-kit';
import { ErrorHandlingProvider } from '../errors/ErrorHandlingProvider';

/** The banners above a portal's pages, and the errors that become banners. */
export const PageBannerProvider = ({ children }: { children: ReactNode }) => (
  <BannerWrapper isHub>
    {/* It stands first, so that what a page shows when it opens is not cleared. */}
    <ClearBannersOnNavigation />
    <ErrorHandlingProvider>{children}</ErrorHandlingProvider>
  </BannerWrapper>
);

/** A banner belongs to its page, unless whoever leads to the next one says `clearBanner: false`. */
function ClearBannersOnNavigation() {
  const { pathname, state } = useLocation();
  const dispatch = useBannerDispatch();
  const shownPage = useRef(pathname);
  const clear = useEffectEvent(() => {
    if (shownPage.current === pathname) return;
    shownPage.current = pathname;
    const isKept = (state as { clearBanner?: boolean } | null)?.clearBanner === false;
    if (!isKept) dispatch({ type: BannerActionType.CLEAR_BANNERS });
  });
  useEffect(() => clear(), [pathname]);
  return null;
}
