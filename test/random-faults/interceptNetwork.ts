import { now } from '~/platform/clock';
import { type Sandbox } from '~sandbox';

/** A call as the app has seen it. */
export type RecordedCall = {
  at: number;
  method: string;
  path: string;
  query: string;
  body?: string;
  /** Missing while no answer has come, and for good when none did. */
  status?: number;
  /** When it was answered or given up. */
  endedAt?: number;
  /** Until when the server asked to be left alone. */
  retryAfter?: number;
};

/** The weather turns right after money has moved: for a moment so many reads find the server ill. */
export type OutageAfterWrite = { isTrigger: (call: RecordedCall) => boolean; reads: number };

const OUTAGE_MS = 3000;

const isStreamCall = ({ path }: RecordedCall) => /\/(stream|updates)$/.test(path);

/** The app's line to the sandbox: without a network, and with a list of all that went over it. */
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
    /** Those that nobody has answered yet. */
    getPendingCalls: () => calls.filter((call) => call.endedAt === undefined && !isStreamCall(call)),
  };
}
