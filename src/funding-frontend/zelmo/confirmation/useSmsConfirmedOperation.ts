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

/**
 * `sent` contains the details of the request. They are sent again when the user requests a new code, and are shown on
 * the following pages.
 */
type Operation<Details, Result> =
  | { step: 'idle' }
  | { step: 'code' | 'unknown'; sent: Details }
  | { step: 'done'; sent: Details; response: Result };

const noop = () => undefined;

/**
 * Manages an operation that the user confirms with an SMS code. The first request sends the details, which triggers the
 * SMS. The second request sends only the code. `busy` is true while a request is in progress. `onFailure` is called if
 * the first request fails without errors for individual fields, unless the session has expired. `isTransaction` is
 * passed to `usePayment`.
 */
export function useSmsConfirmedOperation<Details, Result extends object = object>(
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
  const [operation, setOperation] = useState<Operation<Details, Result>>({ step: 'idle' });

  const commit = async (code: string) => {
    const result = await post<Result | undefined>(path, { commit_sms: code });
    if (!result) throw new Error('The response is empty');
    return result;
  };
  const { pay, reset } = usePayment(commit, hasOnlyFieldErrors, { isTransaction });

  /** Resolves to whether a code was sent, or to undefined if the session has expired. */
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
    /**
     * Resolves to whether a code was sent, or to undefined if another request is in progress or the session has
     * expired.
     */
    request: async (details: Details) => {
      reset();
      const isSent = await run(() => requestCode(details, onFailure));
      if (isSent) setOperation({ step: 'code', sent: details });
      return isSent;
    },
    /**
     * Requests a new code. Resolves to whether it was sent, or to undefined if there is nothing to confirm or another
     * request is in progress. After a failure, the previous code can still be used.
     */
    sendAgain: async () => {
      if (operation.step !== 'code') return undefined;
      const { sent } = operation;
      const showErrorMessage = ({ data }: Partial<FundingRequestError>) =>
        data?.message && setErrors({ error: data.message });
      return run(async () => !!(await requestCode(sent, showErrorMessage, true)));
    },
    /** Resolves to whether the operation is complete. */
    commit: async (code: string) => {
      if (operation.step !== 'code') return false;
      const { sent } = operation;
      const kind = await run(async () => {
        const outcome = await pay(code);
        if (outcome.kind === 'done') setOperation({ step: 'done', sent, response: outcome.response });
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

/** Props for the form and the SMS code step. */
export type SmsConfirmedOperation = Pick<
  ReturnType<typeof useSmsConfirmedOperation>,
  'step' | 'busy' | 'errors' | 'setErrors' | 'sendAgain'
> & { commit: (code: string) => Promise<unknown> };
