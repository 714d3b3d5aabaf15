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
  quietUntil?: number;
};

/** The weather turns right after money has moved: for a moment so many reads find the server ill. */
export type OutageAfterWrite = { after: (call: RecordedCall) => boolean; reads: number };

const OUTAGE_MS = 3000;

const isStreamCall = ({ path }: RecordedCall) => /\/(stream|updates)$/.test(path);

/** The app's line to the sandbox: without a network, and with a list of all that went over it. */
export function interceptNetwork(sandbox: Sandbox) {
  const calls: RecordedCall[] = [];
  let turn: OutageAfterWrite | undefined;
  let ill = { reads: 0, until: 0 };
  const isIll = ({ method, path }: RecordedCall) =>
    (method === 'GET' || path === '/api/graphql') && now() < ill.until && ill.reads-- > 0;
  const tapped: typeof fetch = async (address, init = {}) => {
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
      const reply = isIll(call) ? new Response(null, { status: 503 }) : await sandbox.fetch(address, init);
      call.status = reply.status;
      if (reply.ok && turn?.after(call)) ill = { reads: turn.reads, until: now() + OUTAGE_MS };
      const wait = Number(reply.headers.get('retry-after') ?? 0);
      if (wait > 0) call.quietUntil = now() + wait * 1000;
      return reply;
    } finally {
      call.endedAt = now();
    }
  };
  return {
    calls,
    fetch: tapped,
    WebSocket: sandbox.WebSocket,
    setOutageAfterWrite: (next: OutageAfterWrite | undefined) => {
      turn = next;
    },
    /** Those that nobody has answered yet. */
    getPendingCalls: () => calls.filter((call) => call.endedAt === undefined && !isStreamCall(call)),
  };
}
