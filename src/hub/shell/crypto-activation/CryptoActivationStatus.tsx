/*
 * Connects the crypto status to a native host screen. It supplies the funnel status context that
 * `CryptoStatusWrapper` reads, so the provider has to stay outside the wrapper. The host's
 * callbacks are passed through, and the live chat link opens through `redirectTo`.
 */
import { View } from 'react-native';
import { useTheme } from '~/design-system/hub';
import { redirectTo } from '../core/api/redirectTo';
import { AppMode } from '../core/bootstrap/HalvixProvider';
import { FunnelStatusProvider } from '../funnel/FunnelStatusProvider';
import { CryptoStatusWrapper } from './CryptoStatusWrapper';

export type CryptoActivationStatusProps = {
  onActivateCrypto: () => void;
  onCryptoAccountCreated: () => void;
  /** Called with the current height, or 0 if nothing is shown. */
  onContainerHeightChange: (height: number) => void;
};

/**
 * Defined outside the component, so that each render passes the same array. A new array per render
 * would look like a changed prop.
 */
const noAccounts: readonly unknown[] = [];

/** Crypto application status, embedded in one of the host's native screens. */
export function CryptoActivationStatus({
  onActivateCrypto,
  onCryptoAccountCreated,
  onContainerHeightChange,
}: CryptoActivationStatusProps) {
  const { colors } = useTheme();
  return (
    <FunnelStatusProvider>
      <View style={{ backgroundColor: colors.background }}>
        <CryptoStatusWrapper
          appMode={AppMode.Halvix}
          cryptoAccounts={noAccounts}
          onCryptoActivate={onActivateCrypto}
          onCryptoAccountCreated={onCryptoAccountCreated}
          handleOpenLiveChat={(url) => void redirectTo(url)}
          onContainerHeightChange={onContainerHeightChange}
        />
      </View>
    </FunnelStatusProvider>
  );
}
