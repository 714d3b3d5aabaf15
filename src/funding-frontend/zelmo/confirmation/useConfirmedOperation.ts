import { useState } from 'react';
import { type FundingRequestError } from '../../core/api/AjaxHandler';
import { useAjax } from '../../core/api/useAjax';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { useOneTask } from '../../core/ui/useOneTask';
import { usePayment } from '../../flow/usePayment';
import { fieldErrorsOf, isSignedOut, type ZelmoFieldErrors } from '../fieldErrors';
import { useErrorPage } from '../useErrorPage';

type Operation<Details, Answer> = {
  step: 'idle' | 'code' | 'done' | 'unknown';
  /** What the back end was asked for: "send again" repeats it, and the summary shows it. */
  sent?: Details;
  answer?: Answer;
};

const doNothing = () => undefined;

/**
 * An operation that the customer confirms by the code of a text message: the first call names the details and has a code
 * sent, the second commits with the code alone. Only an answer leads on. `onFailure` hears of a first call that failed
 * for no reason that the form could show.
 */
export function useConfirmedOperation<Details extends object, Answer extends object = object>(
  path: string,
  onFailure: () => void = doNothing,
) {
  const { put, post } = useAjax();
  const { withErrorHandling, displayMappedErrorMessage, removeErrorMessages } = useErrorHandling();
  const fail = useErrorPage();
  const { isBusy, run } = useOneTask(removeErrorMessages);
  const [errors, setErrors] = useState<ZelmoFieldErrors>(null);
  const [operation, setOperation] = useState<Operation<Details, Answer>>({ step: 'idle' });

  const { pay, reset } = usePayment(async (code: string) => {
    const answer = await post<Answer | undefined>(path, { commit_sms: code });
    if (!answer) throw new Error('The answer proves nothing');
    return answer;
  });

  /** Gives whether a code is on its way. */
  const ask = async (details: Details, hearFailure: (failure: Partial<FundingRequestError>) => void) => {
    try {
      if (!(await withErrorHandling(put<object | undefined>(path, details)))) {
        displayMappedErrorMessage();
        return false;
      }
    } catch (failure) {
      const refused = fieldErrorsOf(failure);
      if (refused) setErrors(refused);
      else if (isSignedOut(failure)) displayMappedErrorMessage();
      else hearFailure(failure as Partial<FundingRequestError>);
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
    request: async (details: Details) => {
      const isAsked = (await run(() => ask(details, onFailure))) ?? false;
      if (isAsked) {
        reset();
        setOperation({ step: 'code', sent: details });
      }
      return isAsked;
    },
    /** Gives whether a code is on its way; nothing where nobody was asked. */
    sendAgain: async () => {
      const { step, sent } = operation;
      if (step !== 'code' || !sent) return undefined;
      const tell = ({ data }: Partial<FundingRequestError>) => data?.message && setErrors({ error: data.message });
      return run(() => ask(sent, tell));
    },
    /** Gives whether it is done. */
    commit: async (code: string) => {
      if (operation.step !== 'code') return false;
      const kind = await run(async () => {
        const outcome = await pay(code);
        if (outcome.kind === 'done') setOperation({ ...operation, step: 'done', answer: outcome.answer });
        else if (outcome.kind === 'unknown') setOperation({ ...operation, step: 'unknown' });
        else {
          const refused = fieldErrorsOf(outcome.error);
          if (refused) setErrors(refused);
          else fail();
        }
        return outcome.kind;
      });
      return kind === 'done';
    },
    cancel: () => {
      reset();
      setOperation({ step: 'idle' });
    },
  };
}

/** What the form and the step with the code need of it. */
export type ConfirmedOperation = Pick<
  ReturnType<typeof useConfirmedOperation>,
  'step' | 'busy' | 'errors' | 'setErrors' | 'sendAgain'
> & { commit: (code: string) => Promise<unknown> };
