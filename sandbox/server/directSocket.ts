/*
 * Gives client code a socket whose other end is a function in the same process. The handshake
 * passed to `receive` either ends the socket or opens it and hands over a peer, whose methods
 * change this same object. `far` carries messages and the close in the opposite direction, from
 * the client to the server.
 */
import { EventEmitter } from 'node:events';
import { type Caller, type Peer } from '../world/sockets';

type Heard = { data?: string; code?: number; reason?: string; wasClean?: boolean };

/**
 * Web sockets to the server from within its own process, as `directFetch` makes calls: without a network, in the same
 * order each time, under the same faults. What is sent arrives in the sender's next microtask.
 */
export const directSocket = (receive: (caller: Caller) => void) =>
  class DirectSocket {
    static readonly CONNECTING = 0;
    static readonly OPEN = 1;
    static readonly CLOSING = 2;
    static readonly CLOSED = 3;

    readyState: number = DirectSocket.CONNECTING;
    onopen: ((event: Heard) => void) | null = null;
    onmessage: ((event: Heard) => void) | null = null;
    onclose: ((event: Heard) => void) | null = null;
    onerror: ((event: Heard) => void) | null = null;
    /** What the server's end hears. */
    private readonly far = new EventEmitter();

    constructor(
      address: string | URL,
      readonly protocol = '',
    ) {
      const { pathname, search } = new URL(address);
      const fail = () => this.end(1006, '');
      // Waiting a microtask lets the creator set `onopen` and the other handlers before they can
      // be called.
      queueMicrotask(() =>
        receive({
          url: pathname + search,
          refuse: fail,
          drop: fail,
          accept: (meet) => {
            // Ignores an accept that comes after the client has closed, and also a second accept.
            if (this.readyState !== DirectSocket.CONNECTING) return;
            this.readyState = DirectSocket.OPEN;
            this.onopen?.({});
            meet({
              protocol,
              // Looks at the state when the message is due, so nothing is delivered once closing
              // has begun.
              send: (data) => queueMicrotask(() => this.readyState === DirectSocket.OPEN && this.onmessage?.({ data })),
              close: (code, reason) => this.close(code, reason),
              terminate: () => this.end(1006, ''),
              on: this.far.on.bind(this.far) as Peer['on'],
            });
          },
        }),
      );
    }

    send(data: string) {
      queueMicrotask(() => this.readyState === DirectSocket.OPEN && this.far.emit('message', data));
    }

    close(code = 1005, reason = '') {
      // Relies on the numeric order of the states: 2 and 3 both mean that a close is under way or
      // done.
      if (this.readyState >= DirectSocket.CLOSING) return;
      this.readyState = DirectSocket.CLOSING;
      queueMicrotask(() => this.end(code, reason));
    }

    private end(code: number, reason: string) {
      // If `terminate` overtakes a queued `close(1000)`, the handlers hear 1006 and `wasClean` is
      // false. The queued call then stops here.
      if (this.readyState === DirectSocket.CLOSED) return;
      this.readyState = DirectSocket.CLOSED;
      this.far.emit('close', code, reason);
      this.onclose?.({ code, reason, wasClean: code !== 1006 });
    }
  };
