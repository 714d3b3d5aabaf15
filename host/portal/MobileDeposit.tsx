import { type ReactNode } from 'react';
import { Locale, PembloProvider, Theme, ZoneProvider } from '~/design-system';
import { CacheProvider, SettingsProvider } from '~/funding-frontend';
import { AppMode, AppModeProvider, HostTypeProvider, Router } from '~/page-kit';
import { lazyComponent } from '~/platform/lazyComponent';

/** Loaded separately, because the portal's own pages don't need it. */
const FundingMobile = lazyComponent<{ isHub: boolean }>(
  async () => (await import('./pages/mobileDeposit')).FundingMobile,
);

/** Path of the deposit page for the app's web view. The page has no header and requires no sign-in. */
const mobilePagePattern = /^\/portal(\/funding)?\/mobile(?=\/|$)/;

export function getMobileDepositPage(pathname: string): ReactNode {
  const [base, inFunding] = mobilePagePattern.exec(pathname) ?? [];
  return base && <MobileDeposit base={base} isHub={!inFunding} />;
}

const MobileDeposit = ({ base, isHub }: { base: string; isHub: boolean }) => (
  <SettingsProvider>
    <HostTypeProvider hostType="webView">
      <AppModeProvider mode={AppMode.WebApp}>
        <PembloProvider theme={Theme.Light} locale={Locale.en}>
          <ZoneProvider>
            <Router base={base}>
              <CacheProvider>
                <FundingMobile isHub={isHub} />
              </CacheProvider>
            </Router>
          </ZoneProvider>
        </PembloProvider>
      </AppModeProvider>
    </HostTypeProvider>
  </SettingsProvider>
);
