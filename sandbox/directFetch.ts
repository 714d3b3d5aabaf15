import type { FastifyInstance } from 'fastify';
import { Readable } from 'node:stream';

/**
 * Reaches the server from within its own process, without a network: what happens then happens in the same order
 * each time. Streams and faults are as over a network.
 */
export const directFetch =
  (app: FastifyInstance): typeof fetch =>
  async (address, { method = 'GET', headers, body, signal } = {}) => {
    signal?.throwIfAborted();
    const { pathname, search } = new URL(address instanceof Request ? address.url : address);
    const answered = app.inject({
      method: method as 'GET',
      url: pathname + search,
      headers: Object.fromEntries(new Headers(headers)),
      payload: body as string | undefined,
      payloadAsStream: true,
      signal: signal ?? undefined,
    });
    const answer = await Promise.race([answered, whenAborted(signal)]).catch((error: unknown) => {
      signal?.throwIfAborted();
      throw new TypeError('fetch failed', { cause: error });
    });
    const { statusCode: status } = answer;
    const content = [204, 304].includes(status) ? null : (Readable.toWeb(answer.stream()) as ReadableStream);
    return new Response(content, { status, headers: answer.headers as Record<string, string> });
  };

/** The server doesn't hear of a caller who gives up once it has read all of the call, so the caller leaves by himself. */
const whenAborted = (signal: AbortSignal | null | undefined) =>
  new Promise<never>((_, leave) => signal?.addEventListener('abort', () => leave(signal.reason), { once: true }));
