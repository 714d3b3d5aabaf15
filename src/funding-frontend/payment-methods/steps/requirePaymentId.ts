import { RequestError } from '~/page-kit';
import { type ErrorResponseBody } from '../../core/api/AjaxHandler';

/** Throws if the response has no payment ID, so that the payment's outcome counts as unknown. */
export function requirePaymentId<ResponseBody extends { id?: number | string | null }>(
  response: ResponseBody | undefined,
): ResponseBody {
  if (response?.id == null) throw new Error('The response contains no payment ID');
  return response;
}

/**
 * Creates the error for a payment that the card processor has declined. It is handled in the same way as a refusal from
 * the back end.
 */
export const createCardDeclinedError = () =>
  new RequestError<ErrorResponseBody>(402, { code: 1300 }, 'The card processor has declined the payment');
