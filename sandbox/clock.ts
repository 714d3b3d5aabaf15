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
  /** Runs again and again; a jump of the clock runs each missed turn at its own time. */
  every(ms: number, run: () => void): Cancel;
}

type Task = { time: number; order: number; run: () => void };

/** A clock that follows the machine's time until it is held; held, it moves only by `forward` and `set`. */
export class SandboxClock implements Clock {
  private tasks: Task[] = [];
  private order = 0;
  private offset = 0;
  private heldAt: number | undefined;
  private wake: ReturnType<typeof setTimeout> | undefined;
  private running: number | undefined;

  constructor(start: { at?: number; held?: boolean } = {}) {
    this.set(start.at ?? Date.now());
    if (start.held) this.hold();
  }

  get held() {
    return this.heldAt !== undefined;
  }

  now() {
    return this.running ?? this.heldAt ?? Date.now() + this.offset;
  }

  at(time: number, run: () => void): Cancel {
    const task = { time, order: this.order++, run };
    this.tasks.push(task);
    this.tasks.sort((a, b) => a.time - b.time || a.order - b.order);
    this.plan();
    return () => {
      this.tasks = this.tasks.filter((other) => other !== task);
    };
  }

  every(ms: number, run: () => void): Cancel {
    let next = this.now() + ms;
    const turn = () => {
      next += ms;
      cancel = this.at(next, turn);
      run();
    };
    let cancel = this.at(next, turn);
    return () => cancel();
  }

  hold() {
    this.heldAt = this.now();
    this.plan();
  }

  release() {
    if (this.heldAt === undefined) return;
    this.offset = this.heldAt - Date.now();
    this.heldAt = undefined;
    this.plan();
  }

  /** Jumps without running what lies between; what is overdue afterwards runs at the new time. */
  set(time: number) {
    if (this.heldAt === undefined) this.offset = time - Date.now();
    else this.heldAt = time;
    this.plan();
  }

  /** Moves on by `ms` and has run all that fell due, each at its own time, when it returns. */
  forward(ms: number) {
    const end = this.now() + ms;
    this.runDue(end);
    this.set(end);
  }

  stop() {
    this.tasks = [];
    clearTimeout(this.wake);
  }

  private runDue(end: number) {
    for (let task = this.tasks[0]; task && task.time <= end; task = this.tasks[0]) {
      this.tasks.shift();
      this.running = Math.max(task.time, this.running ?? 0);
      try {
        task.run();
      } finally {
        this.running = undefined;
      }
    }
  }

  private plan() {
    clearTimeout(this.wake);
    const next = this.tasks[0];
    if (!next || this.running !== undefined) return;
    if (this.heldAt !== undefined && next.time > this.heldAt) return;
    this.wake = setTimeout(
      () => {
        this.runDue(this.now());
        this.plan();
      },
      Math.min(Math.max(next.time - this.now(), 0), 2 ** 31 - 1),
    );
  }
}
