import { HttpError, type HttpResponse } from '~/platform/http';
import { type ExecutionResult } from './ExecutionResult';

/**
 * Parses the response to cancelling an order or closing a trade. A 204 status means success, and so does an object,
 * unless it contains a message but no ID. Throws an error for all other responses, because the outcome is unknown.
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
