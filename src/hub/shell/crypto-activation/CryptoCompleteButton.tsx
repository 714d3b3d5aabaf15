/*
 * Lets an approved applicant open the crypto account and reports how that went. The hook takes the
 * approval from the funnel status, and the component renders its state as a button. A press runs
 * `onPress`, then the request, then either `onCryptoAccountCreated` or `onError`, so a parent can
 * show progress from the first callback until one of the others.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import { Button, ButtonSize, ButtonType, GridBasis } from '~/design-system/hub';
import { useResponsive } from '~/page-kit';
import { hubMessages } from '../../translations';
import { useAnalytics } from '../core/analytics/AnalyticsProvider';
import { events } from '../core/analytics/events';
import { useLogger } from '../core/logging/useLogger';
import { useUser } from '../core/user/useUser';
import { CryptoOnboardingStatus } from '../funnel/FunnelStatus';
import { useFunnelStatusContext } from '../funnel/FunnelStatusProvider';

const { completeApplication } = hubMessages;

type Props = {
  /** Called just before the account is requested. */
  onPress: () => void;
  onCryptoAccountCreated: () => Promise<void> | void;
  onError: () => void;
};

/**
 * An empty response, a missing status or a status other than "APPROVED" counts as not approved.
 */
const isAccountApproved = (response?: { paxosAccountStatus?: string }) => response?.paxosAccountStatus === 'APPROVED';

export function useCryptoCompleteButton({ onPress, onCryptoAccountCreated, onError }: Props) {
  const { track } = useAnalytics();
  const { logError } = useLogger();
  const { createCryptoAccount } = useUser();
  const [funnelStatus] = useFunnelStatusContext();
  // Also true while the funnel status hasn't loaded, so the button starts disabled.
  const isCompleteProcessDisabled = funnelStatus?.cryptoFunnel !== CryptoOnboardingStatus.Approved;

  const reportView = useEffectEvent(() =>
    track(
      isCompleteProcessDisabled
        ? events.CRYPTO_SHOW_COMPLETE_ACTIVATION_BUTTON_DISABLED
        : events.CRYPTO_SHOW_COMPLETE_ACTIVATION_BUTTON,
    ),
  );
  // If the status changes to approved while the button is visible, both view events are sent:
  // first the disabled one, then the enabled one.
  useEffect(() => void reportView(), [isCompleteProcessDisabled]);

  // Continues even if `onPress` makes the parent remove the button, because the pending request
  // doesn't depend on the component being mounted.
  async function handleCompleteProcess() {
    void track(events.CRYPTO_COMPLETE_ACTIVATION);
    onPress();
    try {
      // The request itself succeeded here, so nothing is logged, but the user sees the same error
      // as after a failed request.
      if (!isAccountApproved(await createCryptoAccount())) {
        onError();
        return;
      }
      void track(events.CRYPTO_COMPLETE_ACTIVATION_SUCCESS);
      // Awaited inside the try block, so a rejection from the parent's callback is also logged and
      // passed to `onError`.
      await onCryptoAccountCreated();
    } catch (error) {
      logError('Error during creation of crypto account', error);
      onError();
    }
  }
  return { state: { isCompleteProcessDisabled }, callbacks: { handleCompleteProcess } };
}

/** Button that opens the crypto account. Disabled until the application has been approved. */
export function CryptoCompleteButton(props: Props) {
  const { lang } = useLocale();
  const { isMediumOrMore } = useResponsive();
  const { state, callbacks } = useCryptoCompleteButton(props);
  return (
    <View style={styles.box}>
      <View style={isMediumOrMore ? styles.atEnd : undefined}>
        <Button
          stretch
          type={ButtonType.Primary}
          size={ButtonSize.Large}
          title={lang(completeApplication)}
          disabled={state.isCompleteProcessDisabled}
          onPress={() => void callbacks.handleCompleteProcess()}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ box: { padding: 2 * GridBasis }, atEnd: { alignSelf: 'flex-end' } });
