/** Cancels a scheduled call. No-op if it has already run. */
export type Cancel = () => void;

/** Source of the app's time. The sandbox's clock has the same interface, so tests can control both with one clock. */
export interface Clock {
  now(): number;
  /** Milliseconds since an arbitrary moment, unaffected by changes to the device's time. If omitted, `now` is used. */
  elapsed?(): number;
  /** Runs the function once at the given time, but never synchronously. */
  at(time: number, run: () => void): Cancel;
  every(ms: number, run: () => void): Cancel;
}

/**
 * Creates a clock that follows the device's time, shifted by `offset` milliseconds. Web pages use the offset to match
 * the sandbox's time.
 */
export function createDeviceClock(offset = 0): Clock {
  const now = () => Date.now() + offset;
  return {
    now,
    elapsed: () => performance.now(),
    at(time, run) {
      const timer = setTimeout(run, Math.max(time - now(), 0));
      return () => clearTimeout(timer);
    },
    every(ms, run) {
      const timer = setInterval(run, ms);
      return () => clearInterval(timer);
    },
  };
}

let clock = createDeviceClock();
/** Last server time that was received, with the device's time and elapsed time at that moment. */
let serverTimeReference: { time: number; now: number; elapsed: number } | undefined;

/** Sets the clock for everything scheduled from now on. Defaults to the device's clock. */
export function installClock(next: Clock = createDeviceClock()) {
  clock = next;
  serverTimeReference = undefined;
}

/**
 * Returns the device's time in milliseconds since the epoch. It can be wrong by hours, because the user can change it.
 */
export const now = () => clock.now();

/**
 * Returns a time in milliseconds for measuring durations while the app is open. The user can't change it, but it may
 * stop while the device sleeps.
 */
export const getElapsedTime = () => clock.elapsed?.() ?? clock.now();

/**
 * Records the server's time from a response that has just started to arrive. Browsers hide the `Date` header of other
 * origins unless the server exposes it.
 */
export function recordServerTime(headers: Headers) {
  const time = Date.parse(headers.get('Date') ?? '');
  if (!Number.isNaN(time)) serverTimeReference = { time, now: now(), elapsed: getElapsedTime() };
}

/**
 * Returns the server's time, for timestamps that are exchanged with the back ends. Falls back to the device's time
 * until an event stream has connected. Elapsed time may stop during sleep, and the device's time may be set back, so
 * the one that has advanced further is used.
 */
export const getServerTime = () =>
  serverTimeReference
    ? serverTimeReference.time +
      Math.max(getElapsedTime() - serverTimeReference.elapsed, now() - serverTimeReference.now)
    : now();

export const runAfter = (ms: number, run: () => void): Cancel => clock.at(clock.now() + ms, run);

export const runEvery = (ms: number, run: () => void): Cancel => clock.every(ms, run);

export const wait = (ms: number) => new Promise<void>((resolve) => void runAfter(ms, resolve));

/** Resolves to the promise's result, or to undefined if the promise rejects or takes longer than `ms`. */
export const resolveWithin = <Value>(ms: number, promise: Promise<Value>): Promise<Value | undefined> =>
  Promise.race([promise.catch(() => undefined), wait(ms).then(() => undefined)]);

/**
 * Rejects if the promise takes longer than `ms`. Also compares the device's time, because timers may stop while the
 * device sleeps.
 */
export function withTimeout<Value>(ms: number, promise: Promise<Value>): Promise<Value> {
  const start = now();
  return new Promise((resolve, reject) => {
    const giveUp = () => reject(new Error(`Timed out after ${ms} ms`));
    const stopWaiting = runAfter(ms, giveUp);
    promise.then((value) => (now() - start > ms ? giveUp() : resolve(value)), reject).finally(stopWaiting);
  });
}
