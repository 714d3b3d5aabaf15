import { RequestError } from '~/page-kit';
import { type ErrorResponseBody } from '../../core/api/AjaxHandler';

/** An answer without an id proves no payment: whether it was made is unknown then. */
export function requirePaymentId<Answer extends { id?: number | string | null }>(answer: Answer | undefined): Answer {
  if (answer?.id == null) throw new Error('The answer names no payment');
  return answer;
}

/** What a payment ends with that the card's processor has declined: as if the back end had refused it. */
export const createCardDeclinedError = () =>
  new RequestError<ErrorResponseBody>(402, { code: 1300 }, 'The processor has declined the card');
