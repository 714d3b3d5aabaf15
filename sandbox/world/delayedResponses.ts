import type { ServerResponse } from 'node:http';
import type { Clock } from './clock';

/** Answers that wait on the sandbox's clock, and those that never come. */
export class DelayedResponses {
  private readonly releaseCallbacks = new Set<() => void>();
  private readonly responsesBeingSent = new Set<Promise<void>>();
  private readonly withheldResponses = new Set<ServerResponse>();

  constructor(private readonly clock: Clock) {}

  /** Resolves when the answer may go. */
  delay(ms: number, response: ServerResponse) {
    this.withhold(response);
    return new Promise<void>((resolve) => {
      const release = () => {
        cancel();
        if (!this.releaseCallbacks.delete(release)) return;
        this.withheldResponses.delete(response);
        const sent = new Promise<void>((done) => {
          if (response.destroyed) done();
          else response.once('close', done);
        }).finally(() => this.responsesBeingSent.delete(sent));
        this.responsesBeingSent.add(sent);
        resolve();
      };
      this.releaseCallbacks.add(release);
      const cancel = this.clock.at(this.clock.now() + ms, release);
    });
  }

  withhold(response: ServerResponse) {
    this.withheldResponses.add(response);
    response.once('close', () => this.withheldResponses.delete(response));
  }

  /** How many callers wait in vain until the clock moves. */
  get count() {
    return this.withheldResponses.size;
  }

  releaseAll() {
    for (const release of this.releaseCallbacks) release();
  }

  /** Waits until every answer that may go has gone. */
  async waitUntilSent() {
    await Promise.all(this.responsesBeingSent);
  }
}
