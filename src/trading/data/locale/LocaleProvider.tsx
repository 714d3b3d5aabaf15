import { type ReactNode } from 'react';
import { useAppConfig } from '~/app-shell/trading-config';
import { Locale, PembloProvider, Theme } from '~/design-system';
import { translations } from '../../translations';

/** Provides the design system and the trading app's messages in the host's language and theme. */
export function LocaleProvider({ children }: { children?: ReactNode }) {
  const { theme, locale } = useAppConfig();
  return (
    <PembloProvider theme={theme || Theme.Light} locale={locale || Locale.en} translations={translations}>
      {children}
    </PembloProvider>
  );
}
