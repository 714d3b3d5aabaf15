import { environment } from './engineEnvironment';

/** A task, timer or animation frame. React Native's scheduler treats them all alike (RuntimeScheduler_Modern.cpp). */
type LoopTask = { at: number; expires: number; every?: number; run: () => void; isNative?: boolean };

const tasks = new Map<number, LoopTask>();
let nextTaskId = 1;
let current: LoopTask | undefined;

const loopStartedAt = environment.now();
export const now = () => environment.now() - loopStartedAt;

/** Run time of the script in milliseconds. `natives` is the part of `total` that was spent in native functions. */
export const scriptWorkTime = { total: 0, natives: 0 };

let workStartedAt: number | undefined;
/** Starts measuring the run time of a task, including the microtasks that follow it. */
export const startWorkTimer = () => void (workStartedAt = environment.now());
export function stopWorkTimer() {
  if (workStartedAt !== undefined) scriptWorkTime.total += environment.now() - workStartedAt;
  workStartedAt = undefined;
}

let nativeCallDepth = 0;
/** Runs a native function and adds its duration to `scriptWorkTime.natives`. Nested calls are counted once. */
export function measureNativeWork<Result>(run: () => Result): Result {
  if (nativeCallDepth > 0 || workStartedAt === undefined) return run();
  const since = environment.now();
  nativeCallDepth += 1;
  try {
    return run();
  } finally {
    nativeCallDepth -= 1;
    scriptWorkTime.natives += environment.now() - since;
  }
}

function addTask(task: LoopTask) {
  const id = nextTaskId++;
  tasks.set(id, task);
  return id;
}

/** Runs a callback as a separate task. */
export const enqueueTask = (run: () => void, { delay = 0, expires }: { delay?: number; expires?: number } = {}) =>
  addTask({ at: now() + delay, expires: expires ?? now() + delay, run });

/** Returns the due task that expires first. If no task is due, returns the one that is due next. */
function findNextTask() {
  const time = now();
  let best: [number, LoopTask] | undefined;
  for (const entry of tasks) {
    const [, task] = entry;
    const other = best?.[1];
    const isDue = task.at <= time;
    if (!other || (isDue && other.at <= time ? task.expires < other.expires : task.at < other.at)) best = entry;
  }
  return best;
}

/**
 * Returns the milliseconds until the next task is due, or `Infinity` if there are no tasks. Call it after pending
 * microtasks have run, because they may add tasks.
 */
export function getIdleTime() {
  const next = findNextTask();
  return next ? Math.max(0, next[1].at - now()) : Infinity;
}

export function runNextTask(onError: (error: unknown) => void) {
  const next = findNextTask();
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

type TimerCallback = (...args: unknown[]) => void;

const createTimerFunction =
  (isRepeated: boolean) =>
  (callback: TimerCallback, delay: unknown, ...args: unknown[]) => {
    const wait = Math.max(0, Number(delay) || 0);
    const at = now() + wait;
    return addTask({
      at,
      expires: at,
      every: isRepeated ? Math.max(wait, 1) : undefined,
      run: () => callback(...args),
    });
  };

const cancel = (id: number) => void tasks.delete(id);

export const timers = {
  setTimeout: createTimerFunction(false),
  setInterval: createTimerFunction(true),
  clearTimeout: cancel,
  clearInterval: cancel,
  requestAnimationFrame: (callback: (time: number) => void) =>
    enqueueTask(() => callback(now()), { delay: 16 - (now() % 16) }),
  cancelAnimationFrame: cancel,
};

const priorityTimeouts: Record<number, number> = { 1: -1, 2: 250, 3: 5000, 4: 10_000, 5: 2 ** 30 };

type SchedulerCallback = (didTimeout: boolean) => unknown;

/** The native scheduler that React calls. */
export const runtimeScheduler = {
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
  unstable_scheduleCallback(priority: number, callback: SchedulerCallback) {
    const task: { callback: SchedulerCallback | null } = { callback };
    const expires = now() + priorityTimeouts[priority]!;
    const run = () => {
      const work = task.callback;
      if (!work) return;
      task.callback = null;
      const more = work(now() >= expires);
      if (typeof more !== 'function') return;
      task.callback = more as SchedulerCallback;
      enqueueTask(run, { expires });
    };
    enqueueTask(run, { expires });
    return task;
  },
  unstable_cancelCallback: (task: { callback: SchedulerCallback | null }) => void (task.callback = null),
  /**
   * Whether a task is due that expires earlier than the current one. Other due tasks don't count, because React would
   * then yield forever.
   */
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
