/*
 * Renders the crypto, marketing and IHS panels of the hub. They keep no state and tell their
 * parent through callbacks when the user closes them or what height they take up.
 */
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { type DispatchListenerRef } from '~/app-shell/host-messages';
import { NamedPanel } from '~/app-shell/store';

export type CryptoActivationFormProps = { onCancel: () => void; onConfirm: () => void };
export type CryptoActivationStatusProps = {
  onActivateCrypto: () => void;
  onCryptoAccountCreated: () => void;
  onContainerHeightChange: (height: number) => void;
};
export type HalvixMarketingManagerProps = CryptoActivationStatusProps & {
  onActivateMT5: () => void;
  onActivateShareCFDs?: () => void;
  onCfdFunnelReload: () => void;
  onAccountsRefresh: () => void;
  dispatchListenerRef: DispatchListenerRef;
  accountListOpened: boolean;
};
export type HalvixIHSFlowProps = { onExit: () => void };

export const CryptoActivationForm = ({ onCancel }: CryptoActivationFormProps) => (
  <NamedPanel name="Crypto activation" onClose={onCancel} />
);

/**
 * Measures the panel through the surrounding view, and reports again whenever its height changes,
 * for example from 0 to 80.
 */
export const CryptoActivationStatus = ({ onContainerHeightChange }: CryptoActivationStatusProps) => (
  <View onLayout={({ nativeEvent }) => onContainerHeightChange(nativeEvent.layout.height)}>
    <NamedPanel name="Crypto onboarding status" />
  </View>
);
/** It has no banners yet. The trading app's list of accounts holds it too, so it doesn't show its name. */
export function HalvixMarketingManager({ onContainerHeightChange }: HalvixMarketingManagerProps) {
  // Always refers to the current callback, which is why the effect below can have an empty
  // dependency list.
  const report = useEffectEvent(onContainerHeightChange);
  // Reports a height of 0 once after mounting, because a component that renders null has no layout
  // to measure.
  useEffect(() => report(0), []);
  return null;
}
export const HalvixIHSFlow = ({ onExit }: HalvixIHSFlowProps) => <NamedPanel name="IHS" onClose={onExit} />;
