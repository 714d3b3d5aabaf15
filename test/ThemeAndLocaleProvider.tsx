import { type ReactNode } from 'react';
import { AppConfig } from '~/app-shell/trading-config';
import { LocaleProvider } from '~/trading/data/locale/LocaleProvider';

/** Theme and trading texts, for what needs nothing else around it. */
export const ThemeAndLocaleProvider = ({ children }: { children: ReactNode }) => (
  <AppConfig {...({} as AppConfig)}>
    <LocaleProvider>{children}</LocaleProvider>
  </AppConfig>
);
