/** Ends what was planned; harmless when it has already happened. */
export type Cancel = () => void;

/** Where the app's time comes from. The sandbox's clock has the same shape, so a test can hold both as one. */
export interface Clock {
  now(): number;
  /** Runs once at the given time, at the earliest after the present turn. */
  at(time: number, run: () => void): Cancel;
  every(ms: number, run: () => void): Cancel;
}

/** The machine's time, moved by `offset` ms: a page beside the sandbox lives in the sandbox's time. */
export function machineClock(offset = 0): Clock {
  const now = () => Date.now() + offset;
  return {
    now,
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

let clock = machineClock();

/** Everything planned from now on follows this clock; without one, the machine's. */
export function installClock(next: Clock = machineClock()) {
  clock = next;
}

/** Milliseconds since the epoch. */
export const now = () => clock.now();

export const after = (ms: number, run: () => void): Cancel => clock.at(clock.now() + ms, run);

export const every = (ms: number, run: () => void): Cancel => clock.every(ms, run);

export const wait = (ms: number) => new Promise<void>((resolve) => void after(ms, resolve));

/** What the promise gives in that time; nothing when it takes longer or fails. */
export const within = <Value>(ms: number, promise: Promise<Value>): Promise<Value | undefined> =>
  Promise.race([promise.catch(() => undefined), wait(ms).then(() => undefined)]);
