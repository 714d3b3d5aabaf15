import { HttpError, type HttpResponse } from '~/platform/http';
import { type ExecutionResult } from './ExecutionResult';

/**
 * What the gateway says of an order or trade that it was to end. It needn't name what has ended, so any record is a yes,
 * as is 204; but not one that has a message in place of ids, as refusals have. Another answer leaves the outcome open.
 */
export function parseDeleteResponse({ status, data }: HttpResponse, id: string | undefined): ExecutionResult {
  if (status === 204) return { id };
  const isRecord = typeof data === 'object' && data !== null && !Array.isArray(data);
  const response: ExecutionResult = isRecord ? { ...data } : {};
  if (!isRecord || (response.message && !response.id && !response.transactionId))
    throw new HttpError('ERR_UNREADABLE', 'The gateway has not said whether it is ended');
  return { ...response, id: response.id || id };
}
