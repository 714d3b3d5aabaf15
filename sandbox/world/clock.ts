// Taken from here, they stay the machine's own when a test replaces the global timers.
import { clearImmediate, clearTimeout, setImmediate, setTimeout } from 'node:timers';

/** Ends what was planned; harmless when it has already happened. */
export type Cancel = () => void;

/**
 * The sandbox's time. Everything inside it asks this clock and plans on it, so that holding, moving or
 * forwarding the clock moves prices, orders, tokens and streams alike.
 */
export interface Clock {
  now(): number;
  /** Runs once at the given time; at once, but never synchronously, when that has passed. */
  at(time: number, run: () => void): Cancel;
  /** Runs again and again: `forward` runs each turn at its own time, a jump runs the missed ones as one. */
  every(ms: number, run: () => void): Cancel;
}

type ScheduledTask = { time: number; period?: number; run: () => void };

/** A machine that slept this long has jumped: nobody wants the prices of a whole night at once. */
const maxCatchUpMs = 60_000;

/** A clock that follows the machine's time until it is held; held, it moves only by `forward` and `set`. */
export class SandboxClock implements Clock {
  /** By time; those of the same time in the order in which they were planned. */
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

  /** Jumps, back too. What was planned for the time between has run, at the new time, when it returns. */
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

  /** Moves on by `ms` and has run all that fell due, each at its own time, when it returns. */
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
      // In the next turn and not by a timer: under a held clock nothing may depend on the machine's pace.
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
