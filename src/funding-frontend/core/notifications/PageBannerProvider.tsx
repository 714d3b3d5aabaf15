import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { BannerActionType, BannerWrapper, useBannerDispatch, useLocation } from '~/page-kit';
import { ErrorHandlingProvider } from '../errors/ErrorHandlingProvider';

/** Shows banners above portal pages. By default, errors on these pages are also shown as banners. */
export const PageBannerProvider = ({ children }: { children: ReactNode }) => (
  <BannerWrapper isHub>
    {/* Rendered first, so that it doesn't clear banners that the new page shows immediately. */}
    <ClearBannersOnNavigation />
    <ErrorHandlingProvider>{children}</ErrorHandlingProvider>
  </BannerWrapper>
);

/** Clears the banners when the user opens another page, unless the navigation state contains `clearBanner: false`. */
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
