import { RequestError } from '~/page-kit';
import { type ErrorResponseBody } from '../../core/api/AjaxHandler';

/** An answer without an id proves no payment: whether it was made is unknown then. */
export function requirePaymentId<ResponseBody extends { id?: number | string | null }>(
  response: ResponseBody | undefined,
): ResponseBody {
  if (response?.id == null) throw new Error('The answer names no payment');
  return response;
}

/** What a payment ends with that the card's processor has declined: as if the back end had refused it. */
export const createCardDeclinedError = () =>
  new RequestError<ErrorResponseBody>(402, { code: 1300 }, 'The processor has declined the card');
