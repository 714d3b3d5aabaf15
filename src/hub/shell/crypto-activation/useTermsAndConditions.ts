/*
 * Holds the state of the crypto terms form: the consents, the request that records them and the
 * links to the documents. Confirming sends the request once, then announces the change and calls
 * `onConfirm`, or resets and calls `onError`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useSendOnce } from '~/page-kit';
import { useIsMounted } from '~/platform/useIsMounted';
import { useAnalytics } from '../core/analytics/AnalyticsProvider';
import { events } from '../core/analytics/events';
import { redirectTo } from '../core/api/redirectTo';
import { onboardingChangeEvent } from '../core/onboardingChangeEvent';
import { useSettings } from '../core/settings/SettingsProvider';
import { useUser } from '../core/user/useUser';

/**
 * Each key is a mandatory consent. One without a checkbox in the form would keep the confirm
 * button disabled forever.
 */
const noConsents = {
  termsAndConditions: false,
  shareInformation: false,
  confirmationNfa: false,
  confirmationCftc: false,
  confirmationRisk: false,
};
export type ConsentName = keyof typeof noConsents;

type Props = { onConfirm: () => void; onError: (error: unknown) => void };

export function useTermsAndConditions({ onConfirm, onError }: Props) {
  const [consents, setConsents] = useState(noConsents);
  const { onboardCrypto } = useUser();
  const { track } = useAnalytics();
  const { dashboard } = useSettings().url;
  // Treats all errors as rejections, so that the user can submit the form again. It is safe to repeat the request.
  const { state, send, reset, isSending } = useSendOnce<undefined, unknown>(onboardCrypto, () => true);

  const reportView = useEffectEvent(() => void track(events.CRYPTO_SHOW_ONBOARDING_FORM));
  useEffect(() => reportView(), []);

  // Prevents calls to `onConfirm` and `onError` after the form has been unmounted.
  const isMounted = useIsMounted();

  const waitingForResponse = state === 'sending' || state === 'done';
  const isConfirmEnabled = Object.values(consents).every(Boolean) && !waitingForResponse;

  async function confirmTermsAndConditions() {
    // `isConfirmEnabled` dates from the last render, so two quick taps could both see true;
    // `isSending()` is evaluated at the time of the call.
    if (!isConfirmEnabled || isSending()) return;
    void track(events.CRYPTO_ONBOARDING_FORM_CONFIRM_ACTIVATION);
    const outcome = await send(undefined);
    if (outcome.kind === 'done') {
      // Emitted even if the form is gone, because the rest of the hub still has to learn of the
      // change.
      onboardingChangeEvent.emit();
      if (isMounted.current) onConfirm();
      return;
    }
    void track(events.CRYPTO_ONBOARDING_FORM_ERROR);
    // Enables the button again. The consents are separate state and stay ticked.
    reset();
    if (isMounted.current) onError(outcome.error);
  }

  const documents: { [consent in ConsentName]?: string } = {
    termsAndConditions: dashboard.paxosTermsAndConditions,
    confirmationNfa: dashboard.nfaInvestorAdvisory,
    confirmationCftc: dashboard.cftcCustomerAdvisory,
    confirmationRisk: dashboard.riskDisclosureTradingDigitalAssets,
  };
  return {
    consents,
    setConsent: (consent: ConsentName, isGiven: boolean) =>
      setConsents((current) => ({ ...current, [consent]: isGiven })),
    openDocument(consent: ConsentName) {
      const url = documents[consent];
      // `shareInformation` has no document, so nothing happens for it.
      if (url) void redirectTo(url);
    },
    waitingForResponse,
    isConfirmEnabled,
    confirmTermsAndConditions,
  };
}
