import { WebSocket } from 'ws';
import type { EngineEnvironment } from './natives/engineEnvironment';

export type Request = { method: string; url: string; status?: number; isDone: boolean; isStream?: boolean };

/** Development builds expect the sandbox at this address, as on a phone with `adb reverse`. */
const defaultSandboxUrlPattern = /^(https?|wss?):\/\/localhost:8080/;

/** Connects the phone's requests and sockets to the sandbox, and stores its cookies. */
export function connectToSandbox(sandboxUrl: string) {
  const { host } = new URL(sandboxUrl);
  const reached = (address: string) => address.replace(defaultSandboxUrlPattern, `$1://${host}`);
  const requests: Request[] = [];
  const ends = new Set<() => void>();
  const cookies = new Map<string, string>();

  async function answer(
    url: string,
    init: RequestInit,
    request: Request,
    hear: (kind: string, value?: unknown) => void,
  ) {
    const response = await fetch(reached(url), init);
    request.status = response.status;
    request.isStream = response.headers.get('content-type')?.startsWith('text/event-stream');
    for (const cookie of response.headers.getSetCookie()) {
      const [name = '', value = ''] = cookie.split(';')[0]!.split(/=(.*)/s);
      cookies.set(name, value);
    }
    const { status, statusText, redirected, headers } = response;
    hear('response', { status, statusText, redirected, url, headers: [...headers] });
    for await (const chunk of response.body ?? []) hear('data', chunk);
    hear('end');
  }

  const network: Pick<EngineEnvironment, 'fetch' | 'socket'> = {
    fetch(url, { method = 'GET', headers = [] }, body, hear) {
      const request: Request = { method, url, isDone: false };
      requests.push(request);
      const connection = new AbortController();
      const end = () => connection.abort();
      ends.add(end);
      const cookie = [...cookies].map((pair) => pair.join('=')).join('; ');
      const init = {
        method,
        headers: [...headers.map(([name, value]): [string, string] => [name, value]), ...createCookieHeader(cookie)],
        body: body && Buffer.from(body),
        signal: connection.signal,
      };
      const tell: typeof hear = (kind, value) => {
        if (!connection.signal.aborted) hear(kind, value);
      };
      answer(url, init, request, tell)
        .catch((error: Error) => tell('error', String((error.cause as Error | undefined)?.message ?? error.message)))
        .finally(() => {
          request.isDone = true;
          ends.delete(end);
        });
      return end;
    },
    socket(url, protocols, headers, hear) {
      const socket = new WebSocket(reached(url), [...protocols], { headers: { ...headers } });
      const end = () => socket.terminate();
      ends.add(end);
      socket.on('open', () => hear('Open', { protocol: socket.protocol }));
      socket.on('message', (data: Buffer) => hear('Message', { type: 'text', data: data.toString() }));
      socket.on('close', (code, reason) => {
        ends.delete(end);
        hear('Closed', { code, reason: reason.toString() });
      });
      socket.on('error', ({ message }) => hear('Failed', { message }));
      return { send: (text) => socket.send(text), close: (code, reason) => socket.close(code, reason) };
    },
  };

  return {
    ...network,
    requests,
    close() {
      for (const end of ends) end();
    },
  };
}

const createCookieHeader = (cookie: string): [string, string][] => (cookie ? [['cookie', cookie]] : []);
