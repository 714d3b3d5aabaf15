import { machine } from './machine';

/** A task, a timer or a frame: React Native's scheduler knows no difference (RuntimeScheduler_Modern.cpp). */
type Task = { at: number; expires: number; every?: number; run: () => void; isNative?: boolean };

const tasks = new Map<number, Task>();
let nextId = 1;
let current: Task | undefined;

const startedAt = machine.now();
export const now = () => machine.now() - startedAt;

/** Milliseconds that the script has worked, and how many of them were the natives'. */
export const spent = { all: 0, natives: 0 };

let workSince: number | undefined;
/** From here on the script works: in a turn, and in the microtasks after it. */
export const beginWork = () => void (workSince = machine.now());
export function endWork() {
  if (workSince !== undefined) spent.all += machine.now() - workSince;
  workSince = undefined;
}

let depth = 0;
/** Counts what it runs while the script works for the natives' own. */
export function natively<Result>(run: () => Result): Result {
  if (depth > 0 || workSince === undefined) return run();
  const since = machine.now();
  depth += 1;
  try {
    return run();
  } finally {
    depth -= 1;
    spent.natives += machine.now() - since;
  }
}

function add(task: Task) {
  const id = nextId++;
  tasks.set(id, task);
  return id;
}

/** Runs something in a turn of its own. */
export const enqueue = (run: () => void, { delay = 0, expires }: { delay?: number; expires?: number } = {}) =>
  add({ at: now() + delay, expires: expires ?? now() + delay, run });

/** Of what is due, what expires first; else what comes next. */
function following() {
  const time = now();
  let best: [number, Task] | undefined;
  for (const entry of tasks) {
    const [, task] = entry;
    const other = best?.[1];
    const isDue = task.at <= time;
    if (!other || (isDue && other.at <= time ? task.expires < other.expires : task.at < other.at)) best = entry;
  }
  return best;
}

/** Milliseconds until there is something to do; asked when the microtasks of the last turn have run. */
export function idleTime() {
  const next = following();
  return next ? Math.max(0, next[1].at - now()) : Infinity;
}

export function takeTurn(onError: (error: unknown) => void) {
  const next = following();
  if (!next || next[1].at > now()) return;
  const [id, task] = next;
  if (task.every === undefined) tasks.delete(id);
  else task.at = task.expires = now() + task.every;
  current = task;
  try {
    task.run();
  } catch (error) {
    onError(error);
  } finally {
    current = undefined;
  }
}

type Callback = (...args: unknown[]) => void;

const timer =
  (isRepeated: boolean) =>
  (callback: Callback, delay: unknown, ...args: unknown[]) => {
    const wait = Math.max(0, Number(delay) || 0);
    const at = now() + wait;
    return add({ at, expires: at, every: isRepeated ? Math.max(wait, 1) : undefined, run: () => callback(...args) });
  };

const cancel = (id: number) => void tasks.delete(id);

export const timers = {
  setTimeout: timer(false),
  setInterval: timer(true),
  clearTimeout: cancel,
  clearInterval: cancel,
  requestAnimationFrame: (callback: (time: number) => void) =>
    enqueue(() => callback(now()), { delay: 16 - (now() % 16) }),
  cancelAnimationFrame: cancel,
};

const patience: Record<number, number> = { 1: -1, 2: 250, 3: 5000, 4: 10_000, 5: 2 ** 30 };

type Work = (didTimeout: boolean) => unknown;

/** What React's own scheduler asks for. */
export const scheduler = {
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
  unstable_scheduleCallback(priority: number, callback: Work) {
    const task: { callback: Work | null } = { callback };
    const expires = now() + patience[priority]!;
    const run = () => {
      const work = task.callback;
      if (!work) return;
      task.callback = null;
      const more = work(now() >= expires);
      if (typeof more !== 'function') return;
      task.callback = more as Work;
      enqueue(run, { expires });
    };
    enqueue(run, { expires });
    return task;
  },
  unstable_cancelCallback: (task: { callback: Work | null }) => void (task.callback = null),
  /** Only for what expires earlier: anything else makes React yield for ever. */
  unstable_shouldYield() {
    const time = now();
    for (const task of tasks.values())
      if (task.at <= time && task.expires < (current?.expires ?? Infinity)) return true;
    return false;
  },
  unstable_requestPaint() {},
  unstable_now: now,
  unstable_getCurrentPriorityLevel: () => 3,
};
