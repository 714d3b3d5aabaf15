import { HttpError, type HttpResponse } from '~/platform/http';
import { type ExecutionResult } from './ExecutionResult';

/**
 * Parses the response to cancelling an order or closing a trade. A record without a message means success even if it
 * lacks an ID, and so does a 204 status. Throws an error for all other responses without an ID, because the outcome is
 * then unknown.
 */
export function parseDeleteResponse({ status, data }: HttpResponse, id: string | undefined): ExecutionResult {
  if (status === 204) return { id };
  const isRecord = typeof data === 'object' && data !== null && !Array.isArray(data);
  const response: ExecutionResult = isRecord ? { ...data } : {};
  if (!isRecord || (response.message && !response.id && !response.transactionId))
    throw new HttpError(
      'ERR_UNREADABLE',
      'The response does not say whether the order was cancelled or the trade closed',
    );
  return { ...response, id: response.id || id };
}
