import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { ToastSeverity, useLocale } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { type ExecutionResult } from '../../data/orders/ExecutionResult';
import { getOrderErrorMessageKey, OUTCOME_UNKNOWN } from '../../data/orders/orderErrors';
import { isOutcomePending, runOrder } from '../../data/orders/runOrder';
import { useRefetchPortfolio } from '../../data/portfolio/useRefetchPortfolio';
import { type LatencyData } from '../../data/tracking/latency';
import { useOrderLatencyTracker } from '../../data/tracking/useLatencyTracker';
import { useGlobalToasts } from '../../screen-kit/toasts/GlobalToastsProvider';
import { useIsMounted } from '~/platform/useIsMounted';
import { hasPendingRequest, type RequestSubject, trackPendingRequest, useHasPendingRequest } from './pendingRequests';
import { type OrderConfirmationParams } from './OrderConfirmationParams';

type RequestWithConfirmation = {
  /** The instrument's name. */
  name: string;
  /** Shows the confirmation; its accept button calls what is given. */
  open: (accept: OrderConfirmationParams['onConfirmButtonPress']) => void;
  /** Runs when the user has accepted, before anything is sent. */
  onAccepted?: () => void;
  send: () => Promise<ExecutionResult>;
  /** Told to nobody without it. */
  latency?: (reply: ExecutionResult) => LatencyData;
  /** Cache edits and notices after a success. */
  after?: ((reply: ExecutionResult) => void)[];
  /** Leaves the screen, or stays there. */
  onDone: () => void;
  /** Shows why nothing was done. */
  onFailed: (message: string) => void;
};

/**
 * Everything that is ordered goes this way: a confirmation, one request to the account on which it was opened, and the
 * outcome. While one is on its way about a ticket, order or trade, nobody can begin another.
 */
export function useRequestWithConfirmation(subject: RequestSubject) {
  const { lang } = useLocale();
  const { id = '', server = '', experience } = useAccount();
  const navigation = useContext(NavigationContext);
  const refetchPortfolio = useRefetchPortfolio();
  const tracker = useOrderLatencyTracker();
  const toast = useGlobalToasts();
  // The account's screens may have gone by the time of the answer: nothing may open or close then.
  const isMounted = useIsMounted();

  const account = { id, server };
  const execute = async (request: RequestWithConfirmation, dismiss: () => void) => {
    const { name, onAccepted, send, latency, after, onDone, onFailed } = request;
    onAccepted?.();
    const outcome = await trackPendingRequest(subject, () =>
      runOrder({ account, send, refetchPortfolio, tracker, latency, after }),
    );
    // Screens go from the top: an iPhone can't take a modal one from beneath another.
    dismiss();
    // Lets that be drawn, so that the focus is back at its button before another sheet takes it from there.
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
    // A second tap finds the first one's sheet in front of the screen.
    if (hasPendingRequest(subject) || navigation?.isFocused() === false) return;
    if (isOutcomePending(account)) {
      request.onFailed(OUTCOME_UNKNOWN);
      return;
    }
    let isAccepted = false;
    request.open((dismiss) => {
      if (isAccepted) return;
      isAccepted = true;
      if (hasPendingRequest(subject)) dismiss();
      else void execute(request, dismiss);
    });
  };
  return { confirm, isSending: useHasPendingRequest(subject) };
}
