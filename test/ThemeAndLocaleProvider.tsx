import { type ReactNode } from 'react';
import { AppConfig } from '~/app-shell/trading-config';
import { LocaleProvider } from '~/trading/data/locale/LocaleProvider';

/** Provides the theme and the trading translations to components that need nothing else. */
export const ThemeAndLocaleProvider = ({ children }: { children: ReactNode }) => (
  <AppConfig {...({} as AppConfig)}>
    <LocaleProvider>{children}</LocaleProvider>
  </AppConfig>
);
