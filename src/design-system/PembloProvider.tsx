import { type ReactNode } from 'react';
import { SelectProvider } from './overlays/select/SelectProvider';
import { type Locale } from './foundations/locale/Locale';
import { LocaleProvider } from './foundations/locale/LocaleProvider';
import { type Theme } from './foundations/theme/Theme';
import { OlderThemeProvider, ThemeProvider } from './foundations/theme/ThemeProvider';
import { type Catalogue } from './foundations/translations/lang';
import { OlderPembloLocaleProvider, PembloLocaleProvider } from './foundations/translations/PembloLocaleProvider';
import { RootViewProvider } from './foundations/root/RootViewProvider';

export interface PembloProviderProps {
  theme: Theme;
  locale: Locale;
  /**
   * The package's translations. If they don't include the locale, all text is in English, including the design
   * system's.
   */
  translations?: Catalogue;
  children?: ReactNode;
}

/** Provides what most of the design system's components require. Modals and toasts also need their own providers. */
export const PembloProvider = ({ theme, ...content }: PembloProviderProps) => (
  <ThemeProvider theme={theme}>
    <Content {...content} BaseLocaleProvider={PembloLocaleProvider} />
  </ThemeProvider>
);

/** Like `PembloProvider`, but with the older design, which the native detail screens use. */
export const OlderPembloProvider = ({ theme, ...content }: PembloProviderProps) => (
  <OlderThemeProvider theme={theme}>
    <Content {...content} BaseLocaleProvider={OlderPembloLocaleProvider} />
  </OlderThemeProvider>
);

type PembloContentProps = Omit<PembloProviderProps, 'theme'> & { BaseLocaleProvider: typeof PembloLocaleProvider };

function Content({ BaseLocaleProvider, translations, locale, children }: PembloContentProps) {
  // Loads the package's translations in parallel with the design system's.
  void translations?.[locale]?.load?.();
  const content = (
    <RootViewProvider>
      <SelectProvider>{children}</SelectProvider>
    </RootViewProvider>
  );
  return (
    <BaseLocaleProvider locale={locale}>
      {translations ? (
        <LocaleProvider translations={translations} locale={locale} avoidMixedLanguages>
          {content}
        </LocaleProvider>
      ) : (
        content
      )}
    </BaseLocaleProvider>
  );
}
