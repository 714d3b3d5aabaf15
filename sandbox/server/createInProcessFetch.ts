import type { FastifyInstance } from 'fastify';
import { addAbortSignal, Readable } from 'node:stream';

/**
 * Creates a `fetch` function that calls the server in the same process. Because no network is involved, the order of
 * events is deterministic. Streams and faults work as usual.
 */
export const createInProcessFetch =
  (app: FastifyInstance): typeof fetch =>
  async (address, { method = 'GET', headers, body, signal } = {}) => {
    signal?.throwIfAborted();
    const { pathname, search } = new URL(address instanceof Request ? address.url : address);
    const responseReceived = app
      .inject({
        method: method as 'GET',
        url: pathname + search,
        headers: Object.fromEntries(new Headers(headers)),
        payload: body as string | undefined,
        payloadAsStream: true,
      })
      .then((response) => {
        // Also closes the server side if the caller aborts the request, even before there is a response.
        const content = response.stream().on('error', () => response.raw.res.destroy());
        if (signal) addAbortSignal(signal, content);
        return { status: response.statusCode, headers: response.headers as Record<string, string>, content };
      });
    const { content, ...head } = await Promise.race([responseReceived, rejectWhenAborted(signal)]).catch(
      (error: unknown) => {
        signal?.throwIfAborted();
        throw new TypeError('fetch failed', { cause: error });
      },
    );
    return new Response([204, 304].includes(head.status) ? null : (Readable.toWeb(content) as ReadableStream), head);
  };

const rejectWhenAborted = (signal: AbortSignal | null | undefined) =>
  new Promise<never>((_, reject) => signal?.addEventListener('abort', () => reject(signal.reason), { once: true }));
