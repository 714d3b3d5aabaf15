import { ApiError } from './apiError';

export const callFaultKinds = ['status', 'drop', 'lose', 'hang', 'slow'] as const;
export const connectionFaultKinds = ['cut', 'mute'] as const;
export const messageFaultKinds = ['halve', 'double', 'reorder'] as const;

export type FaultKind = (typeof callFaultKinds | typeof connectionFaultKinds | typeof messageFaultKinds)[number];

export interface Fault {
  /** Request path without the query. "*" is a wildcard. */
  path: string;
  /** Defaults to any method. */
  method?: string;
  kind: FaultKind;
  /**
   * Number of calls or messages to affect. Defaults to 1. For "cut" and "mute", the number of streams, which defaults
   * to all open streams, or to the next one if none is open.
   */
  times?: number;
  /**
   * For "status", the response status, returned without calling the back end. For "lose", the status that replaces the
   * back end's response. If "lose" has no status, the connection breaks.
   */
  status?: number;
  headers?: Record<string, string>;
  body?: unknown;
  /** For "slow", the delay in milliseconds for the response or for each message of a stream. */
  ms?: number;
}

/** Whether a path matches a pattern with "*" as a wildcard. */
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

/** Faults waiting for a matching request, stream or message. */
export class PendingFaults {
  private pendingFaults: { fault: Fault; left: number }[] = [];

  add(fault: Fault, times = fault.times ?? 1) {
    if (fault.kind === 'status' && fault.status === undefined)
      throw new ApiError('A fault of the kind "status" needs a status.');
    if (fault.kind === 'slow' && fault.ms === undefined)
      throw new ApiError('A fault of the kind "slow" needs a delay in "ms".');
    if (times > 0) this.pendingFaults.push({ fault, left: times });
  }

  /** Returns the oldest fault of the given kinds that matches the target, and reduces its remaining count by one. */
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
