// Imported explicitly to keep the real timers when a test replaces the global ones.
import { clearImmediate, clearTimeout, setImmediate, setTimeout } from 'node:timers';

/** Cancels a scheduled task. No-op if the task has already run or been cancelled. */
export type Cancel = () => void;

/**
 * Clock for everything in the sandbox, so that freezing or moving it affects prices, orders, tokens and streams alike.
 */
export interface Clock {
  now(): number;
  /**
   * Runs a task once at the given time. If that time has passed, the task runs as soon as possible, but never
   * synchronously.
   */
  at(time: number, run: () => void): Cancel;
  /**
   * Runs a task repeatedly. `forward` runs each repetition at its own time. If the clock jumps over several
   * repetitions, the task runs only once.
   */
  every(ms: number, run: () => void): Cancel;
}

type ScheduledTask = { time: number; period?: number; run: () => void };

/** If the machine sleeps for longer than this, the clock jumps instead of replaying all missed price changes. */
const maxCatchUpMs = 60_000;

/**
 * Advances at the same rate as the system time until it is frozen with `hold`. While frozen, it moves only through
 * `forward` and `set`.
 */
export class SandboxClock implements Clock {
  /** Sorted by time. Tasks with the same time keep their insertion order. */
  private tasks: ScheduledTask[] = [];
  private offset = 0;
  private heldAt: number | undefined;
  private cancelWake: Cancel | undefined;
  private currentTaskTime: number | undefined;

  constructor(start: { at?: number; held?: boolean } = {}) {
    this.set(start.at ?? Date.now());
    if (start.held) this.hold();
  }

  get held() {
    return this.heldAt !== undefined;
  }

  now() {
    return this.currentTaskTime ?? this.heldAt ?? Date.now() + this.offset;
  }

  at(time: number, run: () => void): Cancel {
    return this.add({ time: Math.max(time, this.now()), run });
  }

  every(ms: number, run: () => void): Cancel {
    return this.add({ time: this.now() + ms, period: ms, run });
  }

  hold() {
    this.heldAt = this.now();
    this.scheduleWake();
  }

  release() {
    if (this.heldAt === undefined) return;
    this.offset = this.heldAt - Date.now();
    this.heldAt = undefined;
    this.scheduleWake();
  }

  /** Jumps to a time, which may be in the past. Skipped tasks run at the new time before this method returns. */
  set(time: number) {
    if (this.heldAt === undefined) this.offset = time - Date.now();
    else this.heldAt = time;
    for (const task of this.tasks) {
      task.time = Math.max(task.time, time);
      if (task.period !== undefined) task.time = Math.min(task.time, time + task.period);
    }
    this.tasks.sort((a, b) => a.time - b.time);
    this.runDueTasks(time);
    this.scheduleWake();
  }

  /** Advances the clock by `ms`. All tasks due in that period run at their own times before this method returns. */
  forward(ms: number) {
    const end = this.now() + ms;
    this.runDueTasks(end);
    this.set(end);
  }

  stop() {
    this.tasks = [];
    this.cancelWake?.();
  }

  private add(task: ScheduledTask): Cancel {
    this.insert(task);
    this.scheduleWake();
    return () => {
      this.tasks = this.tasks.filter((other) => other !== task);
    };
  }

  private insert(task: ScheduledTask) {
    const index = this.tasks.findIndex((other) => other.time > task.time);
    this.tasks.splice(index < 0 ? this.tasks.length : index, 0, task);
  }

  private runDueTasks(end: number) {
    for (let task = this.tasks[0]; task && task.time <= end; task = this.tasks[0]) {
      this.tasks.shift();
      this.currentTaskTime = task.time;
      try {
        if (task.period === undefined) {
          task.run();
        } else {
          task.time += task.period;
          this.insert(task);
          task.run();
        }
      } finally {
        this.currentTaskTime = undefined;
      }
    }
  }

  private scheduleWake() {
    this.cancelWake?.();
    const next = this.tasks[0];
    if (!next || this.currentTaskTime !== undefined) return;
    if (this.heldAt === undefined) {
      const timer = setTimeout(() => this.catchUp(), Math.min(Math.max(next.time - this.now(), 0), 2 ** 31 - 1));
      this.cancelWake = () => clearTimeout(timer);
    } else if (next.time <= this.heldAt) {
      // Uses an immediate instead of a timer, because timing must not depend on the machine's speed while the clock is
      // frozen.
      const immediate = setImmediate(() => this.catchUp());
      this.cancelWake = () => clearImmediate(immediate);
    }
  }

  private catchUp() {
    const now = this.now();
    if (this.tasks[0] && now - this.tasks[0].time > maxCatchUpMs) this.set(now);
    else this.runDueTasks(now);
    this.scheduleWake();
  }
}
