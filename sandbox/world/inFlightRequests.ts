import { subscribe, unsubscribe } from 'node:diagnostics_channel';

type SentRequestEvent = { request: { origin: string; path: string } };

/**
 * The calls that this process makes of its own sandbox, until they are answered. How many turns one is on its way differs
 * from Node to Node and with the machine's load, so whoever moves the clock waits for them.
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
    // A call under /control may be the very one that waits.
    if (request.origin === this.url && request.path.startsWith('/api/')) this.unanswered.add(request);
  };

  private readonly remove = (message: unknown) => void this.unanswered.delete((message as SentRequestEvent).request);
}
