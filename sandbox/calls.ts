import { matchesPath } from './faults';

/** What arrived, as GET /control/calls tells it. */
export interface Call {
  at: number;
  method: string;
  path: string;
  query: Record<string, unknown>;
  body?: unknown;
  /** Missing while no answer has gone out. */
  status?: number;
  /** For streams and sockets: whether the line still stands. */
  open?: boolean;
}

const secretName = /token|password|secret|verifier|^code$|^authorization$/i;
const secretText = /sbx_[\w-]+|eyJ[\w-]+\.[\w-]+\.[\w-]*/g;
const most = 5000;

/** A copy without tokens, passwords and files. */
function withoutSecrets<Value>(value: Value): Value {
  const clean = (name: string, inner: unknown) => {
    if (typeof inner !== 'string') return inner;
    return secretName.test(name) ? '…' : inner.replace(secretText, '…');
  };
  return value === undefined ? value : JSON.parse(JSON.stringify(value, clean));
}

/** The calls of the running scene, the oldest first. */
export class Calls {
  private calls: Call[] = [];

  add(call: Call): Call {
    const kept = { ...call, path: withoutSecrets(call.path), query: withoutSecrets(call.query) };
    this.calls.push(kept);
    if (this.calls.length > most) this.calls.shift();
    return kept;
  }

  setBody(call: Call, body: unknown) {
    if (body != null) call.body = Buffer.isBuffer(body) ? `${body.length} bytes` : withoutSecrets(body);
  }

  list(path = '*') {
    return this.calls.filter((call) => matchesPath(path, call.path)).map((call) => ({ ...call }));
  }

  clear() {
    this.calls = [];
  }
}
