import { type ReactNode } from 'react';
import { useAppConfig } from '~/app-shell/trading-config';
import { type Catalogue, Locale, LocaleProvider as TextProvider, PembloProvider, Theme } from '~/design-system';
import { translations } from '../../translations';

const texts: Catalogue = translations;

/** The design system and the trading texts, in the language and theme that the host chose. */
export function LocaleProvider({ children }: { children?: ReactNode }) {
  const config = useAppConfig();
  const locale = config.locale || Locale.en;
  // Both families of texts travel at the same time: this one need not wait for the provider around it.
  void texts[locale]?.load?.();
  return (
    <PembloProvider theme={config.theme || Theme.Light} locale={locale}>
      <TextProvider translations={texts} locale={locale}>
        {children}
      </TextProvider>
    </PembloProvider>
  );
}
