import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { ToastSeverity, useLocale } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { type ExecutionResult } from '../../data/orders/ExecutionResult';
import { getOrderErrorMessageKey, OUTCOME_UNKNOWN } from '../../data/orders/orderErrors';
import { isOrderOutcomePending, runOrder } from '../../data/orders/runOrder';
import { useRefetchPortfolio } from '../../data/portfolio/useRefetchPortfolio';
import { type LatencyData } from '../../data/tracking/latency';
import { useOrderLatencyTracker } from '../../data/tracking/useLatencyTracker';
import { useGlobalToasts } from '../../screen-kit/toasts/GlobalToastsProvider';
import { useIsMounted } from '~/platform/useIsMounted';
import { hasPendingRequest, type RequestSubject, trackPendingRequest, useHasPendingRequest } from './pendingRequests';
import { type OrderConfirmationParams } from './OrderConfirmationParams';

type RequestWithConfirmation = {
  /** Instrument name. */
  name: string;
  /** Opens the confirmation sheet. Its confirm button calls `accept`. */
  openConfirmation: (accept: OrderConfirmationParams['onConfirmButtonPress']) => void;
  /** Called when the user confirms, before the request is sent. */
  onAccepted?: () => void;
  send: () => Promise<ExecutionResult>;
  /** Returns latency tracking data. If omitted, nothing is tracked. */
  getLatencyData?: (result: ExecutionResult) => LatencyData;
  /** Called on success, for example to update a cache or show a toast. */
  successCallbacks?: ((result: ExecutionResult) => void)[];
  /** Called on success, usually to close the screen. */
  onDone: () => void;
  /** Called with an error code if the request fails or its outcome is unknown. */
  onFailed: (message: string) => void;
};

/**
 * Handles all requests that create, modify, cancel or close orders and trades. Shows a confirmation first, sends the
 * request once for the account on which the confirmation was opened, and then reports the outcome. Each ticket, order
 * or trade can only have one request in flight.
 */
export function useRequestWithConfirmation(subject: RequestSubject) {
  const { lang } = useLocale();
  const { id = '', server = '', experience } = useAccount();
  const navigation = useContext(NavigationContext);
  const refetchPortfolio = useRefetchPortfolio();
  const tracker = useOrderLatencyTracker();
  const toast = useGlobalToasts();
  // The account's screens may unmount before the response arrives. In that case, don't open or close any screens.
  const isMounted = useIsMounted();

  const account = { id, server };
  const execute = async (request: RequestWithConfirmation, dismiss: () => void) => {
    const { name, onAccepted, send, getLatencyData, successCallbacks, onDone, onFailed } = request;
    onAccepted?.();
    const outcome = await trackPendingRequest(subject, () =>
      runOrder({ account, send, refetchPortfolio, tracker, getLatencyData, successCallbacks }),
    );
    // Closes the confirmation first, because iPhones can't dismiss a modal screen below another one.
    dismiss();
    // Waits for a re-render, so that the focus returns to the original button before another sheet opens.
    await Promise.resolve();
    if (outcome.kind === 'done') {
      if (isMounted.current) onDone();
      return;
    }
    const message = outcome.kind === 'unknown' ? OUTCOME_UNKNOWN : (outcome.code ?? '');
    if (isMounted.current) onFailed(message);
    else toast(`${name}: ${lang(getOrderErrorMessageKey(message, experience))}`, { severity: ToastSeverity.Error });
  };

  const confirm = (request: RequestWithConfirmation) => {
    // Ignores the second press of a double tap, because the first one has already opened the confirmation.
    if (hasPendingRequest(subject) || navigation?.isFocused() === false) return;
    if (isOrderOutcomePending(account)) {
      request.onFailed(OUTCOME_UNKNOWN);
      return;
    }
    let isAccepted = false;
    request.openConfirmation((dismiss) => {
      if (isAccepted) return;
      isAccepted = true;
      if (hasPendingRequest(subject)) dismiss();
      else void execute(request, dismiss);
    });
  };
  return { confirm, isSending: useHasPendingRequest(subject) };
}
