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

/** How long a refusal waits for the accounts. */
const REFETCH_TIMEOUT_MS = 5000;

const outdatedCacheKeys = [CacheKey.ACCOUNTS, CacheKey.BANK_ACCOUNTS, CacheKey.ACH_BANK_ACCOUNTS];

type Options<ResponseBody> = {
  refetchAccounts?: RefetchAccounts;
  isStillPending?: (response: ResponseBody) => boolean;
  isTransaction?: boolean;
};

/**
 * Sends a request that moves money, once. A refusal is shown unless `onRefused` gives true. `send` rejects an answer that
 * doesn't prove the payment: its outcome is unknown then, as without an answer, and the page says so. Before a refused
 * payment can be changed or repeated, `refetchAccounts` has the accounts read again; without one, that of the flow around it.
 * `isStillPending` tells the answers after which the money has yet to move. What makes no new transaction says
 * `isTransaction: false`, so that no page calls the last one accepted or refused after it.
 */
export function usePayment<Request, ResponseBody>(
  send: (request: Request) => Promise<ResponseBody>,
  onRefused?: (error: FundingRequestError) => boolean,
  { refetchAccounts, isStillPending, isTransaction = true }: Options<ResponseBody> = {},
) {
  const { addPayment, onSendingChange, onLockChange, ...flow } = useContext(PaymentFlowContext);
  const [, dispatch] = useCache();
  // Whatever has happened, nobody goes on with the balances from before.
  const clearCachedAccounts = () => dispatch({ type: CacheActionType.REMOVE, payload: { keys: outdatedCacheKeys } });
  const payment = useSendOnce<Request, ResponseBody, FundingRequestError>(send, isClientError, async ({ status }) => {
    clearCachedAccounts();
    // The session has ended.
    if (status === 401) return;
    const refetch = refetchAccounts ?? flow.refetchAccounts;
    const applyAccounts = refetch && (await resolveWithin(REFETCH_TIMEOUT_MS, refetch()));
    applyAccounts?.();
  });
  const { displayRefusal, removeErrorMessages, reportFailure } = useErrorHandling();
  const { logError } = useLogger();
  const shouldLogErrors = useCurrentUser()?.division_id !== FundingDivision.KT;

  const isPaymentPending = useRef(false);
  /** The one before. Whoever began anew just as that came hasn't read it. */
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
  // A menu that is pressed just then would open the same form anew, without a word.
  useBlockNavigationWhile(() => isSending() || (getOutcome() === 'unknown' && getElapsedTime() < unreadUntil.current));

  async function pay(request: Request): Promise<PaymentResult<ResponseBody>> {
    removeErrorMessages();
    isPaymentPending.current = false;
    wasUnknown.current = false;
    const outcome = await payment.send(request);
    isPaymentPending.current = outcome.kind === 'done' && !!isStillPending?.(outcome.answer);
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

/** Tells the beginning, and the end. */
export function useNotifyWhile(isTrue: boolean, notify?: (isTrue: boolean) => void) {
  useEffect(() => {
    if (!isTrue) return undefined;
    notify?.(true);
    return () => notify?.(false);
  }, [isTrue, notify]);
}
