/*
 * Chooses what a user sees between the crypto offer and an open account. `getCryptoStatusView`
 * combines the funnel status, settings and accounts with the local creation state, and the switch
 * renders the resulting view. Pressing the complete button sets "creating"; success leads through
 * `finish` to "completed", and an error to "failed". Each view reports its height, including 0
 * when there is nothing to show, so the host can size its container.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { GridBasis } from '~/design-system/hub';
import { makeResponsiveStyles, useHostType } from '~/page-kit';
import { useCryptoSettings } from '../core/accounts/IdTokenProvider';
import { useAccounts } from '../core/accounts/useAccounts';
import { AppMode } from '../core/bootstrap/HalvixProvider';
import { useLogger } from '../core/logging/useLogger';
import { ZeroHeightReporter } from '../core/ui/ZeroHeightReporter';
import { Funnel } from '../funnel/Funnel';
import { useFunnelStatusContext } from '../funnel/FunnelStatusProvider';
import { CryptoActivationBanner } from './CryptoActivationBanner';
import { CryptoCompleteButton } from './CryptoCompleteButton';
import { CryptoCreateErrorBanner } from './CryptoCreateErrorBanner';
import { CryptoCreateStatus } from './CryptoCreateStatus';
import { getCryptoStatusView } from './getCryptoStatusView';
import { DeniedCryptoStatus } from './DeniedCryptoStatus';

type Props = {
  appMode: AppMode;
  onCryptoActivate: () => void;
  onCryptoAccountCreated?: () => unknown;
  cryptoAccounts: readonly unknown[] | null | undefined;
  handleOpenLiveChat: (url: string) => void;
  onContainerHeightChange?: (height: number) => void;
};

/**
 * Undefined before the first attempt and after the error banner is closed.
 */
type AccountCreationState = 'creating' | 'completed' | 'failed';

/** Crypto application status and the next step for the user. */
export function CryptoStatusWrapper({
  appMode,
  onCryptoActivate,
  onCryptoAccountCreated,
  cryptoAccounts,
  handleOpenLiveChat,
  onContainerHeightChange = () => undefined,
}: Props) {
  const [funnelStatus] = useFunnelStatusContext();
  const { canOnboardCrypto } = useCryptoSettings();
  const { getAccounts } = useAccounts();
  const { logError } = useLogger();
  const styles = useStyles(useHostType() === 'phone');
  const [state, setState] = useState<AccountCreationState>();
  // Last measured height of the frame, or 0 before the first layout. The banner and the denied
  // message don't update it.
  const [height, setHeight] = useState(0);
  // "failed" is left out, so after an error the view is chosen as if no attempt had been made. The
  // funnel returns with its button, and the user can try again.
  const view = getCryptoStatusView({
    funnelStatus,
    canOnboardCrypto,
    cryptoAccounts,
    creation: state === 'creating' || state === 'completed' ? state : undefined,
  });

  // The spinner stays until the reload has ended, whether or not it succeeded. Only then are the
  // success message shown and the parent informed.
  const finish = async () => {
    // Errors are only logged, because the account exists even if the list can't be reloaded.
    await getAccounts(true).catch((error: unknown) => logError('The accounts could not be reloaded', error));
    setState('completed');
    onCryptoAccountCreated?.();
  };

  // A plain function rather than a component, because a component defined here would be a new type
  // on each render and would remount its content. The `minHeight` argument comes last in the style
  // list and overrides the default of 280: after a funnel of 420, the creation view keeps 420.
  // With 0, the default applies.
  const renderInFrame = (content: ReactNode, minHeight?: number) => (
    // The key forces a remount. In browsers, `onLayout` isn't called if it is added to an existing view.
    <View
      key="frame"
      testID="cryptoStatusFrame"
      style={[styles.frame, appMode === AppMode.WebApp && styles.onPage, !!minHeight && { minHeight }]}
      onLayout={({ nativeEvent: { layout } }) => {
        setHeight(layout.height);
        onContainerHeightChange(layout.height);
      }}
    >
      {content}
    </View>
  );
  switch (view.kind) {
    // The frame has the same key as in the funnel view, so React keeps the view and just replaces
    // its content.
    case 'creation':
      // Keeps the previous height. Otherwise the accounts below would move up, and a double tap could hit one of them.
      return renderInFrame(<CryptoCreateStatus completed={view.completed} />, height);
    case 'offer':
      return (
        <View style={styles.banner}>
          <CryptoActivationBanner
            activationEnabled={view.activationEnabled}
            onActivate={onCryptoActivate}
            onContainerHeightChange={onContainerHeightChange}
          />
        </View>
      );
    // The error banner sits above the button. Pressing the button again sets "creating", which
    // also clears the error.
    case 'funnel':
      return renderInFrame(
        <>
          <Funnel status={view.status} funnelConfig={{ type: 'CRYPTO', hideProcessingTime: view.hideProcessingTime }} />
          {state === 'failed' && <CryptoCreateErrorBanner onClose={() => setState(undefined)} />}
          <CryptoCompleteButton
            onPress={() => setState('creating')}
            onCryptoAccountCreated={finish}
            onError={() => setState('failed')}
          />
        </>,
      );
    case 'denied':
      return (
        <DeniedCryptoStatus onLiveChatClick={handleOpenLiveChat} onContainerHeightChange={onContainerHeightChange} />
      );
    // Without this report, the host would keep the space of the view shown before.
    default:
      return <ZeroHeightReporter report={onContainerHeightChange} />;
  }
}

const useStyles = makeResponsiveStyles(({ colors }, { isSmallOrLess }, isPhone: boolean) => ({
  frame: {
    justifyContent: 'center',
    minHeight: 280,
    borderRadius: 4,
    borderColor: colors.borderDark,
    backgroundColor: colors.background,
    ...(isSmallOrLess ? { borderTopWidth: 8 } : { borderLeftWidth: 6 }),
  },
  onPage: { backgroundColor: colors.backgroundPrimary },
  // Minimum height, because the text can be longer in other languages.
  banner: { minHeight: isPhone ? 220 : 250, marginTop: 2 * GridBasis },
}));
