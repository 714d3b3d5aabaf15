import { ApiError } from './apiError';

export const callFaultKinds = ['status', 'drop', 'lose', 'hang', 'slow'] as const;
export const connectionFaultKinds = ['cut', 'mute'] as const;
export const messageFaultKinds = ['halve', 'double', 'reorder'] as const;

export type FaultKind = (typeof callFaultKinds | typeof connectionFaultKinds | typeof messageFaultKinds)[number];

export interface Fault {
  /** The path as it arrives, without its query; "*" stands for any text. */
  path: string;
  /** Any method when left out. */
  method?: string;
  kind: FaultKind;
  /**
   * How many calls or messages it strikes: 1 when left out. "cut" and "mute" strike that many streams;
   * when left out, all that are open, or the next one when none is.
   */
  times?: number;
  /** For "status": what is answered in place of the back end. With "lose": what arrives in place of its answer. */
  status?: number;
  headers?: Record<string, string>;
  body?: unknown;
  /** For "slow": how much later the answer, or each message of a stream, arrives. */
  ms?: number;
}

/** Whether a path is meant by a pattern in which "*" stands for any text. */
export function matchesPathPattern(pattern: string, path: string) {
  const parts = pattern.split('*').map((part) => part.replace(/[.*+?^${}()|[\]\\]/g, '\\$&'));
  return new RegExp(`^${parts.join('.*')}$`).test(path);
}

export interface RequestTarget {
  path: string;
  method: string;
}

export const getRequestTarget = (request: { url?: string; method?: string }): RequestTarget => ({
  path: (request.url ?? '/').split('?', 1)[0]!,
  method: request.method ?? 'GET',
});

export const isFaultForTarget = (fault: Fault, { path, method }: RequestTarget) =>
  matchesPathPattern(fault.path, path) && (fault.method === undefined || fault.method.toUpperCase() === method);

/** The faults that wait for their calls, streams and messages. */
export class PendingFaults {
  private pendingFaults: { fault: Fault; left: number }[] = [];

  add(fault: Fault, times = fault.times ?? 1) {
    if (fault.kind === 'status' && fault.status === undefined)
      throw new ApiError('A fault of the kind "status" needs a status.');
    if (fault.kind === 'slow' && fault.ms === undefined) throw new ApiError('A fault of the kind "slow" needs its ms.');
    if (times > 0) this.pendingFaults.push({ fault, left: times });
  }

  /** The oldest fault of these kinds that strikes the target; taking it uses up one of its times. */
  take(target: RequestTarget, kinds: readonly FaultKind[]): Fault | undefined {
    const match = this.pendingFaults.find(({ fault }) => kinds.includes(fault.kind) && isFaultForTarget(fault, target));
    if (!match) return undefined;
    match.left--;
    if (match.left === 0) this.pendingFaults = this.pendingFaults.filter((other) => other !== match);
    return match.fault;
  }

  clear() {
    this.pendingFaults = [];
  }
}
