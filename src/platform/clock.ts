/** Cancels a scheduled call. Does nothing if the call has already run. */
export type Cancel = () => void;

/** Source of the app's time. The sandbox's clock has the same interface, so a test can control both with one clock. */
export interface Clock {
  now(): number;
  /** Milliseconds since an arbitrary moment, unaffected by changes to the device's time. If omitted, `now` is used. */
  elapsed?(): number;
  /** Runs the function once at the given time, but never synchronously. */
  at(time: number, run: () => void): Cancel;
  every(ms: number, run: () => void): Cancel;
}

/** Clock of this device, shifted by `offset` milliseconds. The web pages use it to follow the sandbox's time. */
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

/** Sets the clock for everything that is scheduled from now on. Defaults to the device's clock. */
export function installClock(next: Clock = createDeviceClock()) {
  clock = next;
  serverTimeReference = undefined;
}

/** Returns the device's time in milliseconds since the epoch. It may be wrong by hours if the user has changed it. */
export const now = () => clock.now();

/**
 * Returns a time in milliseconds for measuring durations while the app is open. The user can't change it, but it may
 * stop while the device sleeps.
 */
export const getElapsedTime = () => clock.elapsed?.() ?? clock.now();

/**
 * Stores the server's time from a response that has just started to arrive. Browsers hide the `Date` header unless the
 * server exposes it.
 */
export function recordServerTime(headers: Headers) {
  const time = Date.parse(headers.get('Date') ?? '');
  if (!Number.isNaN(time)) serverTimeReference = { time, now: now(), elapsed: getElapsedTime() };
}

/**
 * Returns the server's time, for times that are sent to or received from the back ends. Until it is known, returns the
 * device's time. One of the device's clocks stops during sleep and the other may be set back, so the one that has
 * advanced further is used.
 */
export const getServerTime = () =>
  serverTimeReference
    ? serverTimeReference.time +
      Math.max(getElapsedTime() - serverTimeReference.elapsed, now() - serverTimeReference.now)
    : now();

export const runAfter = (ms: number, run: () => void): Cancel => clock.at(clock.now() + ms, run);

export const runEvery = (ms: number, run: () => void): Cancel => clock.every(ms, run);

export const wait = (ms: number) => new Promise<void>((resolve) => void runAfter(ms, resolve));

/** Returns the promise's result, or undefined if the promise fails or takes longer than `ms`. */
export const resolveWithin = <Value>(ms: number, promise: Promise<Value>): Promise<Value | undefined> =>
  Promise.race([promise.catch(() => undefined), wait(ms).then(() => undefined)]);

/**
 * Returns the promise's result, or rejects if the promise takes longer than `ms`. Timers may stop while the device
 * sleeps, so the device's time is checked, too.
 */
export function withTimeout<Value>(ms: number, promise: Promise<Value>): Promise<Value> {
  const start = now();
  return new Promise((resolve, reject) => {
    const giveUp = () => reject(new Error(`Nothing came within ${ms} ms`));
    const stopWaiting = runAfter(ms, giveUp);
    promise.then((value) => (now() - start > ms ? giveUp() : resolve(value)), reject).finally(stopWaiting);
  });
}
