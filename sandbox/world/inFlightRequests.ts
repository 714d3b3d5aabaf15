import { subscribe, unsubscribe } from 'node:diagnostics_channel';

type SentRequestEvent = { request: { origin: string; path: string } };

/**
 * Requests from this process to its own sandbox that haven't been answered yet. How many turns of the event loop a
 * request takes depends on the version of Node and on the machine's load, so code that moves the clock waits for them.
 */
export class InFlightRequests {
  private readonly unanswered = new Set<object>();
  private url = '';

  watch(url: string) {
    this.url = url;
    subscribe('undici:request:create', this.add);
    subscribe('undici:request:headers', this.remove);
    subscribe('undici:request:error', this.remove);
  }

  get count() {
    return this.unanswered.size;
  }

  close() {
    unsubscribe('undici:request:create', this.add);
    unsubscribe('undici:request:headers', this.remove);
    unsubscribe('undici:request:error', this.remove);
  }

  private readonly add = (message: unknown) => {
    const { request } = message as SentRequestEvent;
    // Requests under /control don't count, because one of them may be waiting for the others.
    if (request.origin === this.url && request.path.startsWith('/api/')) this.unanswered.add(request);
  };

  private readonly remove = (message: unknown) => void this.unanswered.delete((message as SentRequestEvent).request);
}
