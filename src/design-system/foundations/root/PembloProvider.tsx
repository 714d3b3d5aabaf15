/*
 * Mounts the contexts that the design system reads: theme outermost, then locale, root view and
 * select. The two variants differ only in their theme and locale providers.
 */
import { type ReactNode } from 'react';
import { SelectProvider } from '../../overlays/select/SelectProvider';
import { type Locale } from '../locale/Locale';
import { type Theme } from '../theme/Theme';
import { OlderThemeProvider, ThemeProvider } from '../theme/ThemeProvider';
import { OlderPembloLocaleProvider, PembloLocaleProvider } from '../translations/PembloLocaleProvider';
import { RootViewProvider } from './RootViewProvider';

export interface PembloProviderProps {
  theme: Theme;
  locale: Locale;
  children?: ReactNode;
}

/** What every design-system component needs above it; a package mounts it once. */
export function PembloProvider({ theme, locale, children }: PembloProviderProps) {
  // A provider can read only the contexts above it, so the order matters. `SelectProvider` is
  // inside `RootViewProvider`, where `useRootView` returns the real measuring object instead of
  // the one that resolves to undefined.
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
  // `RootViewProvider` adds its double-tap container only if there is none above, so nesting this
  // in another provider doesn't stack containers.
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
