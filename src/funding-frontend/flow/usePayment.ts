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
 * - `send` has to reject if the response doesn't prove the payment. The outcome is then unknown, as without a response.
 * - `onRefused` returns whether it has dealt with a refusal. Otherwise the refusal is displayed.
 * - `refetchAccounts` runs before a refused payment can be changed or repeated. Defaults to the surrounding
 *   flow's function.
 * - `isStillPending` returns whether the money has yet to be moved after this response.
 * - `isTransaction` has to be false if the request creates no transaction. Otherwise pages would later report the last
 *   transaction as accepted or refused.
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
  /** Whether the outcome before the last reset was unknown. The user may have started over before reading it. */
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
  // Otherwise, selecting a menu item at this moment would reopen the same form without a warning.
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

/** Calls `notify` with true when the condition becomes true, and with false when it ends. */
export function useNotifyWhile(isTrue: boolean, notify?: (isTrue: boolean) => void) {
  useEffect(() => {
    if (!isTrue) return undefined;
    notify?.(true);
    return () => notify?.(false);
  }, [isTrue, notify]);
}
