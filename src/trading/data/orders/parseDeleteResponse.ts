import { HttpError, type HttpResponse } from '~/platform/http';
import { type ExecutionResult } from './ExecutionResult';

/**
 * What the gateway says of an order or trade that it was to end. It needn't name what has ended, so any record is a yes,
 * as is 204; but not one that has a message in place of ids, as refusals have. Another answer leaves the outcome open.
 */
export function parseDeleteResponse({ status, data }: HttpResponse, id: string | undefined): ExecutionResult {
  if (status === 204) return { id };
  const isRecord = typeof data === 'object' && data !== null && !Array.isArray(data);
  const reply: ExecutionResult = isRecord ? { ...data } : {};
  if (!isRecord || (reply.message && !reply.id && !reply.transactionId))
    throw new HttpError('ERR_UNREADABLE', 'The gateway has not said whether it is ended');
  return { ...reply, id: reply.id || id };
}
