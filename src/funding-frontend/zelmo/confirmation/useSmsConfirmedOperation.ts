import { useState } from 'react';
import { useExclusiveTask } from '~/page-kit';
import { type FundingRequestError } from '../../core/api/AjaxHandler';
import { useAjax } from '../../core/api/useAjax';
import { usePayment } from '../../flow/usePayment';
import {
  clearError,
  getFieldErrors,
  hasOnlyFieldErrors,
  isSignedOutError,
  type ZelmoFieldErrors,
} from '../fieldErrors';
import { useOpenErrorPage } from '../useOpenErrorPage';
import { useFieldErrorHandling } from '../useFieldErrorHandling';

/** `sent` is what the back end was asked for: "send again" repeats it, and the pages that follow show it. */
type Operation<Details, Answer> =
  | { step: 'idle' }
  | { step: 'code' | 'unknown'; sent: Details }
  | { step: 'done'; sent: Details; response: Answer };

const noop = () => undefined;

/**
 * An operation that the customer confirms by the code of a text message: the first call names the details and has a code
 * sent, the second commits with the code alone. Only an answer leads on. `onFailure` hears of a first call that failed
 * for no reason that the form could show. `isTransaction` as for `usePayment`.
 */
export function useSmsConfirmedOperation<Details, Answer extends object = object>(
  path: string,
  buildBody: (details: Details) => object,
  onFailure: (failure: unknown) => void = noop,
  isTransaction = true,
) {
  const { put, post } = useAjax();
  const { withErrorHandling, displayMappedErrorMessage, removeErrorMessages } = useFieldErrorHandling();
  const openErrorPage = useOpenErrorPage();
  const { isBusy, run } = useExclusiveTask(removeErrorMessages);
  const [errors, setErrors] = useState<ZelmoFieldErrors>(null);
  const [operation, setOperation] = useState<Operation<Details, Answer>>({ step: 'idle' });

  const commit = async (code: string) => {
    const answer = await post<Answer | undefined>(path, { commit_sms: code });
    if (!answer) throw new Error('The answer proves nothing');
    return answer;
  };
  const { pay, reset } = usePayment(commit, hasOnlyFieldErrors, { isTransaction });

  /** Gives whether a code is on its way; nothing without a login. */
  const requestCode = async (
    details: Details,
    onRequestFailure: (failure: Partial<FundingRequestError>) => void,
    hasCode = false,
  ) => {
    try {
      if (!(await withErrorHandling(put<object | undefined>(path, buildBody(details)), hasCode))) {
        displayMappedErrorMessage();
        return false;
      }
    } catch (failure) {
      if (isSignedOutError(failure)) return undefined;
      const fieldErrors = getFieldErrors(failure);
      if (fieldErrors) setErrors(fieldErrors);
      else onRequestFailure(failure as Partial<FundingRequestError>);
      return false;
    }
    setErrors(null);
    return true;
  };

  return {
    ...operation,
    busy: isBusy,
    errors,
    setErrors,
    /** Gives whether a code is on its way; nothing while another call is, nor without a login. */
    request: async (details: Details) => {
      reset();
      const isSent = await run(() => requestCode(details, onFailure));
      if (isSent) setOperation({ step: 'code', sent: details });
      return isSent;
    },
    /** The same, and nothing where there is nothing to repeat. The code that has come still counts after a fault. */
    sendAgain: async () => {
      if (operation.step !== 'code') return undefined;
      const { sent } = operation;
      const showErrorMessage = ({ data }: Partial<FundingRequestError>) =>
        data?.message && setErrors({ error: data.message });
      return run(async () => !!(await requestCode(sent, showErrorMessage, true)));
    },
    /** Gives whether it is done. */
    commit: async (code: string) => {
      if (operation.step !== 'code') return false;
      const { sent } = operation;
      const kind = await run(async () => {
        const outcome = await pay(code);
        if (outcome.kind === 'done') setOperation({ step: 'done', sent, response: outcome.answer });
        else if (outcome.kind === 'unknown') setOperation({ step: 'unknown', sent });
        else {
          const fieldErrors = getFieldErrors(outcome.error);
          if (fieldErrors) setErrors(fieldErrors);
          else openErrorPage(outcome.error);
        }
        return outcome.kind;
      });
      return kind === 'done';
    },
    cancel: () => {
      reset();
      clearError(setErrors, 'commit_sms');
      setOperation({ step: 'idle' });
    },
  };
}

/** What the form and the step with the code need of it. */
export type SmsConfirmedOperation = Pick<
  ReturnType<typeof useSmsConfirmedOperation>,
  'step' | 'busy' | 'errors' | 'setErrors' | 'sendAgain'
> & { commit: (code: string) => Promise<unknown> };
