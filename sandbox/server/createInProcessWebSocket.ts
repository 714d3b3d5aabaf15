import { EventEmitter } from 'node:events';
import { type SocketHandshake, type SocketPeer } from '../world/webSockets';

type SocketEvent = { data?: string; code?: number; reason?: string; wasClean?: boolean };

/**
 * Web sockets to the server from within its own process, as `createInProcessFetch` makes calls: without a network, in the same
 * order each time, under the same faults. What is sent arrives in the sender's next microtask.
 */
export const createInProcessWebSocket = (receive: (caller: SocketHandshake) => void) =>
  class DirectSocket {
    static readonly CONNECTING = 0;
    static readonly OPEN = 1;
    static readonly CLOSING = 2;
    static readonly CLOSED = 3;

    readyState: number = DirectSocket.CONNECTING;
    onopen: ((event: SocketEvent) => void) | null = null;
    onmessage: ((event: SocketEvent) => void) | null = null;
    onclose: ((event: SocketEvent) => void) | null = null;
    onerror: ((event: SocketEvent) => void) | null = null;
    /** What the server's end hears. */
    private readonly far = new EventEmitter();

    constructor(
      address: string | URL,
      readonly protocol = '',
    ) {
      const { pathname, search } = new URL(address);
      const fail = () => this.end(1006, '');
      queueMicrotask(() =>
        receive({
          url: pathname + search,
          refuse: fail,
          drop: fail,
          accept: (meet) => {
            if (this.readyState !== DirectSocket.CONNECTING) return;
            this.readyState = DirectSocket.OPEN;
            this.onopen?.({});
            meet({
              protocol,
              send: (data) => queueMicrotask(() => this.readyState === DirectSocket.OPEN && this.onmessage?.({ data })),
              close: (code, reason) => this.close(code, reason),
              terminate: () => this.end(1006, ''),
              on: this.far.on.bind(this.far) as SocketPeer['on'],
            });
          },
        }),
      );
    }

    send(data: string) {
      queueMicrotask(() => this.readyState === DirectSocket.OPEN && this.far.emit('message', data));
    }

    close(code = 1005, reason = '') {
      if (this.readyState >= DirectSocket.CLOSING) return;
      this.readyState = DirectSocket.CLOSING;
      queueMicrotask(() => this.end(code, reason));
    }

    private end(code: number, reason: string) {
      if (this.readyState === DirectSocket.CLOSED) return;
      this.readyState = DirectSocket.CLOSED;
      this.far.emit('close', code, reason);
      this.onclose?.({ code, reason, wasClean: code !== 1006 });
    }
  };
