import { HttpError, type HttpResponse } from '~/platform/http';
import { type ExecutionResult } from './ExecutionResult';

/**
 * Parses the response to cancelling an order or closing a trade. It may lack an ID, so any record or a 204 status means
 * success. Throws an error if a record contains a message but no ID, as refusals do, or if there is no record. The
 * outcome is then unknown.
 */
export function parseDeleteResponse({ status, data }: HttpResponse, id: string | undefined): ExecutionResult {
  if (status === 204) return { id };
  const isRecord = typeof data === 'object' && data !== null && !Array.isArray(data);
  const response: ExecutionResult = isRecord ? { ...data } : {};
  if (!isRecord || (response.message && !response.id && !response.transactionId))
    throw new HttpError('ERR_UNREADABLE', 'The gateway has not said whether it is ended');
  return { ...response, id: response.id || id };
}
