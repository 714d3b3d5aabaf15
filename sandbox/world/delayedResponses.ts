/*
 * Holds back delayed responses until the clock reaches their time or `releaseAll` is called. A
 * released response is then tracked until it closes, so `waitUntilSent` only covers responses
 * released before it is called.
 */
import type { ServerResponse } from 'node:http';
import type { Clock } from './clock';

/** Responses that are delayed on the sandbox's clock or never sent. */
export class DelayedResponses {
  private readonly releaseCallbacks = new Set<() => void>();
  private readonly responsesBeingSent = new Set<Promise<void>>();
  private readonly withheldResponses = new Set<ServerResponse>();

  constructor(private readonly clock: Clock) {}

  /** Delays a response. Resolves when the response may be sent. */
  delay(ms: number, response: ServerResponse) {
    this.withhold(response);
    return new Promise<void>((resolve) => {
      const release = () => {
        cancel();
        // The clock and `releaseAll` can both get here, but only the first call finds the entry
        // and goes on.
        if (!this.releaseCallbacks.delete(release)) return;
        this.withheldResponses.delete(response);
        const sent = new Promise<void>((done) => {
          // A destroyed response may have emitted "close" already, so waiting for it could hang.
          if (response.destroyed) done();
          else response.once('close', done);
        }).finally(() => this.responsesBeingSent.delete(sent));
        this.responsesBeingSent.add(sent);
        resolve();
      };
      this.releaseCallbacks.add(release);
      // `release` can refer to `cancel` above this line because `at` never runs a task
      // synchronously.
      const cancel = this.clock.at(this.clock.now() + ms, release);
    });
  }

  withhold(response: ServerResponse) {
    this.withheldResponses.add(response);
    response.once('close', () => this.withheldResponses.delete(response));
  }

  get count() {
    return this.withheldResponses.size;
  }

  releaseAll() {
    for (const release of this.releaseCallbacks) release();
  }

  /** Waits until all released responses have been sent. */
  async waitUntilSent() {
    await Promise.all(this.responsesBeingSent);
  }
}
