import { HttpError, type HttpResponse } from '~/platform/http';
import { type ExecutionResult } from './ExecutionResult';

/**
 * Parses the response to cancelling an order or closing a trade. It doesn't have to contain an ID, so any record means
 * success, and so does the status 204. Throws an error if a record has a message but no IDs, as refusals do, and for
 * all other responses. The outcome is then unknown.
 */
export function parseDeleteResponse({ status, data }: HttpResponse, id: string | undefined): ExecutionResult {
  if (status === 204) return { id };
  const isRecord = typeof data === 'object' && data !== null && !Array.isArray(data);
  const response: ExecutionResult = isRecord ? { ...data } : {};
  if (!isRecord || (response.message && !response.id && !response.transactionId))
    throw new HttpError('ERR_UNREADABLE', 'The gateway has not said whether it is ended');
  return { ...response, id: response.id || id };
}
