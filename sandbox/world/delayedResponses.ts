import type { ServerResponse } from 'node:http';
import type { Clock } from './clock';

/** Answers that wait on the sandbox's clock, and those that never come. */
export class DelayedResponses {
  private readonly waiting = new Set<() => void>();
  private readonly leaving = new Set<Promise<void>>();
  private readonly keptBack = new Set<ServerResponse>();

  constructor(private readonly clock: Clock) {}

  /** Resolves when the answer may go. */
  delay(ms: number, answer: ServerResponse) {
    this.withhold(answer);
    return new Promise<void>((resolve) => {
      const go = () => {
        cancel();
        if (!this.waiting.delete(go)) return;
        this.keptBack.delete(answer);
        const gone = new Promise<void>((done) => {
          if (answer.destroyed) done();
          else answer.once('close', done);
        }).finally(() => this.leaving.delete(gone));
        this.leaving.add(gone);
        resolve();
      };
      this.waiting.add(go);
      const cancel = this.clock.at(this.clock.now() + ms, go);
    });
  }

  withhold(answer: ServerResponse) {
    this.keptBack.add(answer);
    answer.once('close', () => this.keptBack.delete(answer));
  }

  /** How many callers wait in vain until the clock moves. */
  get count() {
    return this.keptBack.size;
  }

  releaseAll() {
    for (const go of this.waiting) go();
  }

  /** Waits until every answer that may go has gone. */
  async waitUntilSent() {
    await Promise.all(this.leaving);
  }
}
