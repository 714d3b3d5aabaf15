import { type ReactNode } from 'react';
import { SelectProvider } from './overlays/select/SelectProvider';
import { type Locale } from './foundations/locale/Locale';
import { type Theme } from './foundations/theme/Theme';
import { OlderThemeProvider, ThemeProvider } from './foundations/theme/ThemeProvider';
import { OlderPembloLocaleProvider, PembloLocaleProvider } from './foundations/translations/PembloLocaleProvider';
import { RootViewProvider } from './foundations/root/RootViewProvider';

export interface PembloProviderProps {
  theme: Theme;
  locale: Locale;
  children?: ReactNode;
}

/** What every design-system component needs above it; a package mounts it once. */
export function PembloProvider({ theme, locale, children }: PembloProviderProps) {
  return (
    <ThemeProvider theme={theme}>
      <PembloLocaleProvider locale={locale}>
        <RootViewProvider>
          <SelectProvider>{children}</SelectProvider>
        </RootViewProvider>
      </PembloLocaleProvider>
    </ThemeProvider>
  );
}

/** The same for the native detail screens. */
export function OlderPembloProvider({ theme, locale, children }: PembloProviderProps) {
  return (
    <OlderThemeProvider theme={theme}>
      <OlderPembloLocaleProvider locale={locale}>
        <RootViewProvider>
          <SelectProvider>{children}</SelectProvider>
        </RootViewProvider>
      </OlderPembloLocaleProvider>
    </OlderThemeProvider>
  );
}
