/*
 * Wraps the hub in its theme and locale, and renders the panels that a host app can embed. The
 * panels hold no state: they receive callbacks from the host and use them to report that they were
 * closed or how much height they need. The host decides what to show next.
 */
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { type Locale, PembloProvider, type Theme } from '~/design-system';
import { type DispatchListenerRef } from '~/app-shell/host-messages';
import { NamedPanel } from '~/app-shell/store';

/** The host events that the hub knows. */
export const HalvixActions = { APP_FOREGROUND: 'APP_FOREGROUND' } as const;

export type BootstrapHubModuleProps = {
  env: 'Dev' | 'Prod';
  appEnv: 'live' | 'demo';
  locale: Locale;
  theme: Theme;
  children?: ReactNode;
};

/**
 * The hub's panels belong inside this component, so that design system components find the theme
 * and locale.
 */
export const BootstrapHubModule = ({ theme, locale, children }: BootstrapHubModuleProps) => (
  <PembloProvider theme={theme} locale={locale}>
    {children}
  </PembloProvider>
);

export type CryptoActivationFormProps = { onCancel: () => void; onConfirm: () => void };
export type CryptoActivationStatusProps = {
  onActivateCrypto: () => void;
  onCryptoAccountCreated: () => void;
  onContainerHeightChange: (height: number) => void;
};
/**
 * Extends the status props, so both components report their height through the same callback.
 */
export type HalvixMarketingManagerProps = CryptoActivationStatusProps & {
  onActivateMT5: () => void;
  onActivateShareCFDs?: () => void;
  onCfdFunnelReload: () => void;
  onAccountsRefresh: () => void;
  dispatchListenerRef: DispatchListenerRef;
  accountListOpened: boolean;
};
export type HalvixIHSFlowProps = { onExit: () => void };
export type HalvixAddNewAccountFormProps = { onExit: (created: boolean) => void };

export const CryptoActivationForm = ({ onCancel }: CryptoActivationFormProps) => (
  <NamedPanel name="Crypto activation" onClose={onCancel} />
);

/**
 * The outer view exists to measure the panel. onLayout runs after the first layout and again when
 * the layout changes, so the host can keep its container at the right height.
 */
export const CryptoActivationStatus = ({ onContainerHeightChange }: CryptoActivationStatusProps) => (
  <View onLayout={({ nativeEvent }) => onContainerHeightChange(nativeEvent.layout.height)}>
    <NamedPanel name="Crypto onboarding status" />
  </View>
);
/** It has no banners yet. The trading app's list of accounts holds it too, so it doesn't show its name. */
export function HalvixMarketingManager({ onContainerHeightChange }: HalvixMarketingManagerProps) {
  // The effect event calls the latest callback without being a dependency, so a new callback from
  // the host doesn't run the effect again.
  const report = useEffectEvent(onContainerHeightChange);
  // Nothing is rendered, so no layout event would report a height. The explicit 0 lets the host
  // collapse the container.
  useEffect(() => report(0), []);
  return null;
}
export const HalvixIHSFlow = ({ onExit }: HalvixIHSFlowProps) => <NamedPanel name="IHS" onClose={onExit} />;
export const HalvixAddNewAccountForm = ({ onExit }: HalvixAddNewAccountFormProps) => (
  <NamedPanel name="New account" onClose={() => onExit(false)} />
);
