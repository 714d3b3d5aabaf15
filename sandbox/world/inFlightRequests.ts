import { subscribe, unsubscribe } from 'node:diagnostics_channel';

type SentRequestEvent = { request: { origin: string; path: string } };

/**
 * Requests from this process to its own sandbox that have no response yet. Code that moves the clock waits for them,
 * because their duration depends on the Node version and the machine's load.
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
    // Ignores requests under /control, because one of them may be waiting for the others.
    if (request.origin === this.url && request.path.startsWith('/api/')) this.unanswered.add(request);
  };

  private readonly remove = (message: unknown) => void this.unanswered.delete((message as SentRequestEvent).request);
}
