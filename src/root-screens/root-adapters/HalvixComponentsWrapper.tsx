/*
 * Nests the providers that the native detail screens rely on around their content. Theme, locale
 * and engine URL come from the app's store, so the store's context must lie above this component.
 */
import { type ReactNode } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { ModalProvider, PembloProvider, PortalProvider, ToastProvider, ZoneProvider } from '~/design-system/older';
import { HalvixModuleConfig, translations } from '~/native-screens';
import { useLocaleSelector, useMARLUrlSelector, useThemeSelector } from '../../app-shell/store';

/**
 * Provides the native detail screens with their translations, the theme and overlays of the older design, and the
 * trading engine's URL.
 */
export function HalvixComponentsWrapper({ children }: { children?: ReactNode }) {
  // The selectors run while this component renders, outside the providers below, so they can't use
  // anything these provide. The initial metrics let the safe area render its children without
  // waiting for a measurement.
  return (
    <PembloProvider theme={useThemeSelector()} locale={useLocaleSelector()} translations={translations}>
      <ZoneProvider>
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>
          <PortalProvider>
            <ModalProvider>
              <ToastProvider>
                <HalvixModuleConfig marlUrl={useMARLUrlSelector()}>{children}</HalvixModuleConfig>
              </ToastProvider>
            </ModalProvider>
          </PortalProvider>
        </SafeAreaProvider>
      </ZoneProvider>
    </PembloProvider>
  );
}
