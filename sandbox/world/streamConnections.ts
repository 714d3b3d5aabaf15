import type { FastifyReply, FastifyRequest } from 'fastify';
import {
  connectionFaultKinds,
  messageFaultKinds,
  isFaultForTarget,
  getRequestTarget,
  type Fault,
  type RequestTarget,
} from './faults';
import type { World } from './world';

/** Sends a connection's messages to the client, as server-sent events or through a web socket. */
interface Transport {
  write: (message: ConnectionMessage) => void;
  /** Sends a comment, which clients don't treat as a message. */
  comment?: (text: string) => void;
  end: () => void;
  /** Drops the connection without closing it properly, like a network failure. */
  cut: () => void;
  /** Whether a lost message has to break the connection, as with TCP. */
  isGapless?: boolean;
}

interface ConnectionMessage {
  kind?: string;
  data: string;
  id?: number;
}

/** Open connection for messages from a back end. Applies stream faults. */
export class StreamConnection {
  muted = false;
  private hasGap = false;
  private heldBackMessage: ConnectionMessage | undefined;
  private closeListeners: (() => void)[] = [];
  private open = true;
  /** Number of delayed messages, and the delivery time of the last one. */
  private delayedMessages = { count: 0, until: 0 };

  constructor(
    private readonly world: World,
    readonly target: RequestTarget,
    private readonly transport: Transport,
    private delay = 0,
  ) {
    world.connections.add(this);
  }

  send(message: ConnectionMessage) {
    if (this.muted) this.hasGap = true;
    if (!this.open || this.muted) return;
    const fault = this.world.faults.take(this.target, messageFaultKinds)?.kind;
    if (fault === 'reorder') {
      this.heldBackMessage = message;
      return;
    }
    this.write(fault === 'halve' ? { ...message, data: message.data.slice(0, message.data.length / 2) } : message);
    if (fault === 'double') this.write(message);
    if (!this.heldBackMessage) return;
    this.write(this.heldBackMessage);
    this.heldBackMessage = undefined;
  }

  /** Calls `run` when either side closes the connection, or immediately if it is already closed. */
  onClose(run: () => void) {
    if (this.open) this.closeListeners.push(run);
    else run();
  }

  end() {
    this.transport.end();
    this.handleClose();
  }

  cut() {
    this.transport.cut();
    this.handleClose();
  }

  /** Unmutes the connection and removes its delay. Cuts it if messages were lost and gaps aren't allowed. */
  restore() {
    this.muted = false;
    this.delay = 0;
    if (this.hasGap && this.transport.isGapless) this.cut();
  }

  handleClose() {
    if (!this.open) return;
    this.open = false;
    this.world.connections.remove(this);
    for (const run of this.closeListeners) run();
  }

  comment(text: string) {
    if (!this.muted) this.deliver(() => this.transport.comment?.(text));
  }

  private write(message: ConnectionMessage) {
    this.deliver(() => this.transport.write(message));
  }

  /** Delays messages on a slow connection without changing their order. */
  private deliver(deliverNow: () => void) {
    const { delayedMessages } = this;
    if (this.delay === 0 && delayedMessages.count === 0) return deliverNow();
    delayedMessages.count += 1;
    delayedMessages.until = Math.max(delayedMessages.until, this.world.clock.now() + this.delay);
    this.world.clock.at(delayedMessages.until, () => {
      delayedMessages.count -= 1;
      if (this.open) deliverNow();
    });
  }
}

/** All open connections, oldest first. */
export class StreamConnections {
  private readonly open = new Set<StreamConnection>();

  constructor(private readonly world: World) {}

  add(connection: StreamConnection) {
    this.open.add(connection);
  }

  remove(connection: StreamConnection) {
    this.open.delete(connection);
  }

  /**
   * Cuts or mutes up to `times` matching connections, or all of them if `times` is omitted. If fewer than `times` are
   * open, the fault also applies to the next ones. If `times` is omitted and none is open, it applies to the next one.
   */
  applyFault(fault: Fault) {
    const affected = [...this.open]
      .filter((connection) => isFaultForTarget(fault, connection.target))
      .slice(0, fault.times);
    for (const connection of affected) applyConnectionFault(connection, fault);
    this.world.faults.add(fault, (fault.times ?? Math.max(affected.length, 1)) - affected.length);
  }

  restoreAll() {
    for (const connection of this.open) connection.restore();
  }

  endAll() {
    for (const connection of this.open) connection.end();
  }
}

function applyConnectionFault(connection: StreamConnection, { kind }: Fault) {
  if (kind === 'cut') connection.cut();
  else connection.muted = true;
}

/** Applies a pending fault, if any, to a newly opened connection. */
export function applyPendingFault(world: World, connection: StreamConnection) {
  const fault = world.faults.take(connection.target, connectionFaultKinds);
  if (fault) applyConnectionFault(connection, fault);
}

export interface EventStream {
  /** Sends an event with JSON data. */
  send: (kind: string, data: unknown) => void;
  onClose: (run: () => void) => void;
  /** Closes the stream without an error, unlike a network failure. */
  end: () => void;
}

/**
 * Turns a request into a stream of numbered server-sent events. A heartbeat comment with the last number is sent every
 * second, so that clients notice missed events.
 */
export function openEventStream(world: World, request: FastifyRequest, reply: FastifyReply): EventStream {
  const { raw } = reply;
  reply.hijack();
  raw.writeHead(200, {
    ...(reply.getHeaders() as Record<string, string>),
    'content-type': 'text/event-stream',
    'cache-control': 'no-store',
    date: new Date(world.clock.now()).toUTCString(),
  });
  raw.flushHeaders();
  request.call.status = 200;
  request.call.open = true;

  let sent = 0;
  const transport: Transport = {
    write: ({ kind, data, id }) => raw.write(`id: ${id}\nevent: ${kind}\ndata: ${data}\n\n`),
    comment: (text) => raw.write(`: ${text}\n\n`),
    end: () => raw.end(),
    cut: () => raw.destroy(),
  };
  const target = getRequestTarget(request);
  const connection = new StreamConnection(
    world,
    target,
    transport,
    request.fault?.kind === 'slow' ? request.fault.ms : 0,
  );
  const stopHeartbeat = world.clock.every(1000, () => connection.comment(String(sent)));
  connection.onClose(() => {
    stopHeartbeat();
    request.call.open = false;
  });
  raw.on('close', () => connection.handleClose());
  if (request.fault?.kind === 'lose') connection.cut();
  else applyPendingFault(world, connection);
  connection.comment('0');

  return {
    send: (kind, data) => connection.send({ kind, data: JSON.stringify(data), id: ++sent }),
    onClose: (run) => connection.onClose(run),
    end: () => connection.end(),
  };
}
