import { type ReactNode } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import {
  LocaleProvider,
  ModalProvider,
  PembloProvider,
  PortalProvider,
  ToastProvider,
  ZoneProvider,
} from '~/design-system/older';
import { HalvixModuleConfig, translations } from '~/native-screens';
import { useLocaleSelector, useMARLUrlSelector, useThemeSelector } from '../../app-shell/store';

/** What the native detail screens read: their texts, the older design, its overlays and the engine's address. */
export function HalvixComponentsWrapper({ children }: { children?: ReactNode }) {
  const locale = useLocaleSelector();
  return (
    <LocaleProvider translations={translations} locale={locale}>
      <PembloProvider theme={useThemeSelector()} locale={locale}>
        {/* Once more, so that their words win: "market" is a column here, in the design system an order type. */}
        <LocaleProvider translations={translations} locale={locale}>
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
        </LocaleProvider>
      </PembloProvider>
    </LocaleProvider>
  );
}
