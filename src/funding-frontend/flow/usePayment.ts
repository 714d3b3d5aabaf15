import { useContext, useEffect, useLayoutEffect, useRef } from 'react';
import {
  FundingDivision,
  isClientError,
  type SendOutcome,
  type SendState,
  useBlockNavigationWhile,
  useSendOnce,
} from '~/page-kit';
import { getElapsedTime, resolveWithin } from '~/platform/clock';
import { events } from '../core/analytics/events';
import { type FundingRequestError } from '../core/api/AjaxHandler';
import { CacheActionType, CacheKey, useCache } from '../core/api/CacheProvider';
import { useErrorHandling } from '../core/errors/useErrorHandling';
import { useLogger } from '../core/logging/useLogger';
import { useCurrentUser } from '../core/user/UserProvider';
import { PaymentFlowContext, type RefetchAccounts } from './PaymentFlowContext';
import { MIN_READING_TIME_MS } from './useFlowPayments';

export type PaymentState = SendState;
export type PaymentResult<ResponseBody> = SendOutcome<ResponseBody, FundingRequestError>;

/** Maximum time to wait for the accounts after a refused payment, in milliseconds. */
const REFETCH_TIMEOUT_MS = 5000;

const outdatedCacheKeys = [CacheKey.ACCOUNTS, CacheKey.BANK_ACCOUNTS, CacheKey.ACH_BANK_ACCOUNTS];

type Options<ResponseBody> = {
  refetchAccounts?: RefetchAccounts;
  isStillPending?: (response: ResponseBody) => boolean;
  isTransaction?: boolean;
};

/**
 * Sends a request that moves money, and ensures that it is sent only once.
 *
 * - `send` has to reject if the response doesn't confirm the payment. The outcome then counts as unknown, as it does
 *   without a response.
 * - `onRefused` returns whether it has handled the refusal. If it returns false, the error is displayed.
 * - `refetchAccounts` is called after a refusal, before the payment can be changed or sent again. Defaults to the
 *   function of the surrounding flow.
 * - `isStillPending` returns whether the money still has to be moved after this successful response.
 * - `isTransaction` has to be false if the request doesn't create a transaction. Otherwise, pages would later say that
 *   the last transaction was accepted or refused.
 */
export function usePayment<Request, ResponseBody>(
  send: (request: Request) => Promise<ResponseBody>,
  onRefused?: (error: FundingRequestError) => boolean,
  { refetchAccounts, isStillPending, isTransaction = true }: Options<ResponseBody> = {},
) {
  const { addPayment, onSendingChange, onLockChange, ...flow } = useContext(PaymentFlowContext);
  const [, dispatch] = useCache();
  // The cached balances may be stale after any outcome.
  const clearCachedAccounts = () => dispatch({ type: CacheActionType.REMOVE, payload: { keys: outdatedCacheKeys } });
  const payment = useSendOnce<Request, ResponseBody, FundingRequestError>(send, isClientError, async ({ status }) => {
    clearCachedAccounts();
    // The session has ended, so the accounts can't be loaded.
    if (status === 401) return;
    const refetch = refetchAccounts ?? flow.refetchAccounts;
    const applyAccounts = refetch && (await resolveWithin(REFETCH_TIMEOUT_MS, refetch()));
    applyAccounts?.();
  });
  const { displayRefusal, removeErrorMessages, reportFailure } = useErrorHandling();
  const { logError } = useLogger();
  const shouldLogErrors = useCurrentUser()?.division_id !== FundingDivision.KT;

  const isPaymentPending = useRef(false);
  /**
   * Whether the outcome before the last reset was unknown. The user may have started over before reading the warning.
   */
  const wasUnknown = useRef(false);
  const { isSending, getOutcome } = payment;
  useEffect(() => {
    const hasOutcomeToReport = () => !isPaymentPending.current && (isTransaction || getOutcome() === 'unknown');
    const getReportedOutcome = () => (hasOutcomeToReport() ? getOutcome() : undefined);
    return addPayment({ isSending, getOutcome: () => (wasUnknown.current ? 'unknown' : getReportedOutcome()) });
  }, [addPayment, isSending, getOutcome, isTransaction]);
  const isBeingSent = payment.state === 'sending';
  const isUnknown = payment.state === 'unknown';
  useNotifyWhile(isBeingSent, onSendingChange);
  useNotifyWhile(isBeingSent || isUnknown, onLockChange);
  const unreadUntil = useRef(0);
  useLayoutEffect(() => {
    if (isUnknown) unreadUntil.current = getElapsedTime() + MIN_READING_TIME_MS;
  }, [isUnknown]);
  // Also blocks navigation until the user has had time to read the warning about an unknown outcome. Otherwise,
  // pressing a menu item could reopen the same form without a warning.
  useBlockNavigationWhile(() => isSending() || (getOutcome() === 'unknown' && getElapsedTime() < unreadUntil.current));

  async function pay(request: Request): Promise<PaymentResult<ResponseBody>> {
    removeErrorMessages();
    isPaymentPending.current = false;
    wasUnknown.current = false;
    const outcome = await payment.send(request);
    isPaymentPending.current = outcome.kind === 'done' && !!isStillPending?.(outcome.response);
    if (outcome.kind === 'refused') {
      const { error } = outcome;
      reportFailure(error);
      if (!onRefused?.(error)) displayRefusal(error);
      return outcome;
    }
    clearCachedAccounts();
    if (outcome.kind === 'unknown' && shouldLogErrors) logError(events.UNEXPECTED_ERROR, outcome.error);
    return outcome;
  }

  const reset = () => {
    wasUnknown.current = getOutcome() === 'unknown';
    payment.reset();
  };
  return { pay, state: payment.state, sent: payment.sent, reset };
}

/**
 * Calls `notify` with true when `isTrue` becomes true, and with false when it becomes false or the component unmounts.
 */
export function useNotifyWhile(isTrue: boolean, notify?: (isTrue: boolean) => void) {
  useEffect(() => {
    if (!isTrue) return undefined;
    notify?.(true);
    return () => notify?.(false);
  }, [isTrue, notify]);
}
