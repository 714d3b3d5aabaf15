/*
 * Carries out the phone's HTTP requests and WebSocket connections over the real network,
 * redirecting the default local address to the sandbox. `fetch` logs a request and returns at
 * once, while `sendRequest` streams the response to the listener and stores cookies for later
 * calls. Requests and sockets both leave a callback in `abortCallbacks` until they end, so that
 * `close` can stop what is still open.
 */
import { WebSocket } from 'ws';
import type { EngineEnvironment } from './natives/engineEnvironment';

/**
 * `isDone` also becomes true after a failure or an abort; `status` stays undefined if no response
 * arrived.
 */
export type Request = { method: string; url: string; status?: number; isDone: boolean; isStream?: boolean };

/** Default sandbox URL of development builds. Replaced with the URL of the test's own sandbox. */
const defaultSandboxUrlPattern = /^(https?|wss?):\/\/localhost:8080/;

/** Forwards requests and sockets to the sandbox, and sends its cookies back with later requests. */
export function connectToSandbox(sandboxUrl: string) {
  const { host } = new URL(sandboxUrl);
  // Only the host and port change. The scheme stays, and other addresses pass through untouched.
  const toSandboxUrl = (address: string) => address.replace(defaultSandboxUrlPattern, `$1://${host}`);
  const requests: Request[] = [];
  const abortCallbacks = new Set<() => void>();
  const cookies = new Map<string, string>();

  async function sendRequest(
    url: string,
    init: RequestInit,
    request: Request,
    listener: (kind: string, value?: unknown) => void,
  ) {
    const response = await fetch(toSandboxUrl(url), init);
    request.status = response.status;
    request.isStream = response.headers.get('content-type')?.startsWith('text/event-stream');
    for (const cookie of response.headers.getSetCookie()) {
      // Splits at the first equals sign only, so `a=b=c; Path=/` gives the name `a` and the value
      // `b=c`. Attributes are dropped, and a cookie with a known name replaces the old one.
      const [name = '', value = ''] = cookie.split(';')[0]!.split(/=(.*)/s);
      cookies.set(name, value);
    }
    const { status, statusText, redirected, headers } = response;
    // Reports the URL that the script asked for, not the sandbox's.
    listener('response', { status, statusText, redirected, url, headers: [...headers] });
    for await (const chunk of response.body ?? []) listener('data', chunk);
    listener('end');
  }

  const network: Pick<EngineEnvironment, 'fetch' | 'socket'> = {
    fetch(url, { method = 'GET', headers = [] }, body, listener) {
      const request: Request = { method, url, isDone: false };
      requests.push(request);
      const connection = new AbortController();
      const end = () => connection.abort();
      abortCallbacks.add(end);
      const cookie = [...cookies].map((pair) => pair.join('=')).join('; ');
      const init = {
        method,
        headers: [...headers.map(([name, value]): [string, string] => [name, value]), ...createCookieHeader(cookie)],
        body: body && Buffer.from(body),
        signal: connection.signal,
      };
      // After an abort the listener hears nothing more, not even the error that the abort itself
      // causes.
      const notify: typeof listener = (kind, value) => {
        if (!connection.signal.aborted) listener(kind, value);
      };
      // `fetch` hides the reason for a network failure in `cause`, so that message is preferred.
      sendRequest(url, init, request, notify)
        .catch((error: Error) => notify('error', String((error.cause as Error | undefined)?.message ?? error.message)))
        .finally(() => {
          request.isDone = true;
          abortCallbacks.delete(end);
        });
      return end;
    },
    socket(url, protocols, headers, listener) {
      const socket = new WebSocket(toSandboxUrl(url), [...protocols], { headers: { ...headers } });
      // Drops the connection without a closing handshake, unlike the `close` that the script gets.
      const end = () => socket.terminate();
      abortCallbacks.add(end);
      socket.on('open', () => listener('Open', { protocol: socket.protocol }));
      socket.on('message', (data: Buffer) => listener('Message', { type: 'text', data: data.toString() }));
      socket.on('close', (code, reason) => {
        abortCallbacks.delete(end);
        listener('Closed', { code, reason: reason.toString() });
      });
      socket.on('error', ({ message }) => listener('Failed', { message }));
      return { send: (text) => socket.send(text), close: (code, reason) => socket.close(code, reason) };
    },
  };

  return {
    ...network,
    requests,
    close() {
      for (const end of abortCallbacks) end();
    },
  };
}

const createCookieHeader = (cookie: string): [string, string][] => (cookie ? [['cookie', cookie]] : []);
