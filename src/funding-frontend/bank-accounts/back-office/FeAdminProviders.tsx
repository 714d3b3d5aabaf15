import { type ReactNode } from 'react';
import { LocaleProvider } from '~/design-system';
import { Locale, PembloProvider, Theme } from '~/design-system/funding';
import { HostTypeProvider, Router } from '~/page-kit';
import { translations } from '../../translations';

/** Providers for components embedded in the back office, which is in English and uses the light theme. */
export const FeAdminProviders = ({ children }: { children: ReactNode }) => (
  <HostTypeProvider hostType="backOffice">
    <PembloProvider theme={Theme.Light} locale={Locale.en}>
      <LocaleProvider translations={translations} locale={Locale.en}>
        <Router>{children}</Router>
      </LocaleProvider>
    </PembloProvider>
  </HostTypeProvider>
);
