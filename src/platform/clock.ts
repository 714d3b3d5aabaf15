/** Ends what was planned; harmless when it has already happened. */
export type Cancel = () => void;

/** Where the app's time comes from. The sandbox's clock has the same shape, so a test can hold both as one. */
export interface Clock {
  now(): number;
  /** Milliseconds since some moment, which go on evenly when the time is set. Left out where they are those of `now`. */
  elapsed?(): number;
  /** Runs once at the given time, at the earliest after the present turn. */
  at(time: number, run: () => void): Cancel;
  every(ms: number, run: () => void): Cancel;
}

/** The machine's time, moved by `offset` ms: a page beside the sandbox lives in the sandbox's time. */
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
/** What the back ends' clock has told, and what the device's two showed at that moment. */
let serverTimeReference: { time: number; now: number; elapsed: number } | undefined;

/** Everything planned from now on follows this clock; without one, the machine's. */
export function installClock(next: Clock = createDeviceClock()) {
  clock = next;
  serverTimeReference = undefined;
}

/** Milliseconds since the epoch, as the device has them: its user may have set them hours off. */
export const now = () => clock.now();

/** For what lasts while the app is watched: it can't be set, but may stand still while the device sleeps. */
export const getElapsedTime = () => clock.elapsed?.() ?? clock.now();

/** Takes the back ends' time from an answer that has just begun. Browsers hide it unless its server exposes `Date`. */
export function recordServerTime(headers: Headers) {
  const time = Date.parse(headers.get('Date') ?? '');
  if (!Number.isNaN(time)) serverTimeReference = { time, now: now(), elapsed: getElapsedTime() };
}

/**
 * The back ends' time, for moments that they tell or are told; the device's while it isn't known. Of the device's two
 * clocks the one counts that went on further: one stands still in its sleep, the other may be set back.
 */
export const getServerTime = () =>
  serverTimeReference
    ? serverTimeReference.time +
      Math.max(getElapsedTime() - serverTimeReference.elapsed, now() - serverTimeReference.now)
    : now();

export const runAfter = (ms: number, run: () => void): Cancel => clock.at(clock.now() + ms, run);

export const runEvery = (ms: number, run: () => void): Cancel => clock.every(ms, run);

export const wait = (ms: number) => new Promise<void>((resolve) => void runAfter(ms, resolve));

/** What the promise gives in that time; nothing when it takes longer or fails. */
export const resolveWithin = <Value>(ms: number, promise: Promise<Value>): Promise<Value | undefined> =>
  Promise.race([promise.catch(() => undefined), wait(ms).then(() => undefined)]);

/**
 * What the promise gives, unless it takes longer: then this fails as soon as the time is over. A device that has slept
 * may count on as if nothing had been, so its time decides, too.
 */
export function withTimeout<Value>(ms: number, promise: Promise<Value>): Promise<Value> {
  const start = now();
  return new Promise((resolve, reject) => {
    const giveUp = () => reject(new Error(`Nothing came within ${ms} ms`));
    const stopWaiting = runAfter(ms, giveUp);
    promise.then((value) => (now() - start > ms ? giveUp() : resolve(value)), reject).finally(stopWaiting);
  });
}
