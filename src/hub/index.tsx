import { type ReactNode } from 'react';
import { View } from 'react-native';
import { type Locale, PembloProvider, Text, type Theme } from '~/design-system';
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

/** A block inside a page of the host, which wants to know its height. */
const Block = ({ name, onHeight }: { name: string; onHeight: (height: number) => void }) => (
  <View onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)} style={{ padding: 16 }}>
    <Text>{name}</Text>
  </View>
);

export const CryptoActivationStatus = ({ onContainerHeightChange }: CryptoActivationStatusProps) => (
  <Block name="Crypto onboarding status" onHeight={onContainerHeightChange} />
);
export const HalvixMarketingManager = ({ onContainerHeightChange }: HalvixMarketingManagerProps) => (
  <Block name="Marketing banners" onHeight={onContainerHeightChange} />
);
export const HalvixIHSFlow = ({ onExit }: HalvixIHSFlowProps) => <NamedPanel name="IHS" onClose={onExit} />;
export const HalvixAddNewAccountForm = ({ onExit }: HalvixAddNewAccountFormProps) => (
  <NamedPanel name="New account" onClose={() => onExit(false)} />
);
