import { now } from '~/platform/clock';
import { type Sandbox } from '~sandbox';

/** Request as seen by the app. */
export type RecordedCall = {
  at: number;
  method: string;
  path: string;
  query: string;
  body?: string;
  /** Undefined if no response has arrived. */
  status?: number;
  /** Time at which the response arrived or the request failed. */
  endedAt?: number;
  /** Time until which the server asked the app to wait. */
  retryAfter?: number;
};

/**
 * Simulates a short outage right after an order or payment. During this time, the given number of read requests fail.
 */
export type OutageAfterWrite = { isTrigger: (call: RecordedCall) => boolean; reads: number };

const OUTAGE_MS = 3000;

const isStreamCall = ({ path }: RecordedCall) => /\/(stream|updates)$/.test(path);

/** Connects the app to the sandbox directly, without a network, and records all requests. */
export function interceptNetwork(sandbox: Sandbox) {
  const calls: RecordedCall[] = [];
  let outageAfterWrite: OutageAfterWrite | undefined;
  let outage = { reads: 0, until: 0 };
  const isOutage = ({ method, path }: RecordedCall) =>
    (method === 'GET' || path === '/api/graphql') && now() < outage.until && outage.reads-- > 0;
  const interceptedFetch: typeof fetch = async (address, init = {}) => {
    const { pathname: path, search: query } = new URL(address as string);
    const call: RecordedCall = {
      at: now(),
      method: init.method ?? 'GET',
      path,
      query,
      body: init.body as string | undefined,
    };
    calls.push(call);
    try {
      const response = isOutage(call) ? new Response(null, { status: 503 }) : await sandbox.fetch(address, init);
      call.status = response.status;
      if (response.ok && outageAfterWrite?.isTrigger(call))
        outage = { reads: outageAfterWrite.reads, until: now() + OUTAGE_MS };
      const wait = Number(response.headers.get('retry-after') ?? 0);
      if (wait > 0) call.retryAfter = now() + wait * 1000;
      return response;
    } finally {
      call.endedAt = now();
    }
  };
  return {
    calls,
    fetch: interceptedFetch,
    WebSocket: sandbox.WebSocket,
    setOutageAfterWrite: (next: OutageAfterWrite | undefined) => {
      outageAfterWrite = next;
    },
    /** Returns the requests that are still waiting for a response. */
    getPendingCalls: () => calls.filter((call) => call.endedAt === undefined && !isStreamCall(call)),
  };
}
