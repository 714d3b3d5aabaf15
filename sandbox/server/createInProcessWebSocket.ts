/*
 * Connects a client with the browser's socket interface directly to a server function. The
 * constructor passes `receive` a handshake, and accepting it opens this end and gives the server a
 * peer object that acts on the same instance. Client messages and the close event reach the server
 * through `serverEvents`, and both ends share one `readyState`.
 */
import { EventEmitter } from 'node:events';
import { type SocketHandshake, type SocketPeer } from '../world/webSockets';

type SocketEvent = { data?: string; code?: number; reason?: string; wasClean?: boolean };

/**
 * Creates a `WebSocket` class that connects to the server in the same process. Because no network is involved, the
 * order of events is deterministic. Faults work as usual. Messages arrive in the next microtask.
 */
export const createInProcessWebSocket = (receive: (caller: SocketHandshake) => void) =>
  class InProcessWebSocket {
    static readonly CONNECTING = 0;
    static readonly OPEN = 1;
    static readonly CLOSING = 2;
    static readonly CLOSED = 3;

    readyState: number = InProcessWebSocket.CONNECTING;
    onopen: ((event: SocketEvent) => void) | null = null;
    onmessage: ((event: SocketEvent) => void) | null = null;
    onclose: ((event: SocketEvent) => void) | null = null;
    onerror: ((event: SocketEvent) => void) | null = null;
    private readonly serverEvents = new EventEmitter();

    constructor(
      address: string | URL,
      readonly protocol = '',
    ) {
      const { pathname, search } = new URL(address);
      const fail = () => this.end(1006, '');
      // Deferred so that the caller can assign its handlers after `new` returns and before the
      // server answers.
      queueMicrotask(() =>
        receive({
          url: pathname + search,
          refuse: fail,
          drop: fail,
          accept: (onConnected) => {
            // The client may have closed the socket while it was connecting, and a late accept
            // must not reopen it.
            if (this.readyState !== InProcessWebSocket.CONNECTING) return;
            this.readyState = InProcessWebSocket.OPEN;
            this.onopen?.({});
            onConnected({
              protocol,
              // The state is checked on arrival, not on sending, so a message is dropped if the
              // socket begins to close in between.
              send: (data) =>
                queueMicrotask(() => this.readyState === InProcessWebSocket.OPEN && this.onmessage?.({ data })),
              close: (code, reason) => this.close(code, reason),
              terminate: () => this.end(1006, ''),
              on: this.serverEvents.on.bind(this.serverEvents) as SocketPeer['on'],
            });
          },
        }),
      );
    }

    send(data: string) {
      queueMicrotask(() => this.readyState === InProcessWebSocket.OPEN && this.serverEvents.emit('message', data));
    }

    close(code = 1005, reason = '') {
      if (this.readyState >= InProcessWebSocket.CLOSING) return;
      this.readyState = InProcessWebSocket.CLOSING;
      queueMicrotask(() => this.end(code, reason));
    }

    private end(code: number, reason: string) {
      // A queued close and a termination can both get here. Only the first one is reported, so
      // each end hears of the close once.
      if (this.readyState === InProcessWebSocket.CLOSED) return;
      this.readyState = InProcessWebSocket.CLOSED;
      this.serverEvents.emit('close', code, reason);
      this.onclose?.({ code, reason, wasClean: code !== 1006 });
    }
  };
