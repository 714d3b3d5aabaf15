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

/** How a line's messages reach the caller: an event stream or a socket. */
interface Wire {
  write: (message: ConnectionMessage) => void;
  /** Writes what is no message. */
  comment?: (text: string) => void;
  end: () => void;
  /** Breaks off in the middle, as a lost network does. */
  cut: () => void;
  /** It never goes on after a message that was lost, as a connection of TCP doesn't. */
  isGapless?: boolean;
}

interface ConnectionMessage {
  kind?: string;
  data: string;
  /** Counts a stream's events. */
  id?: number;
}

/** An open connection on which a back end tells what happens. The faults for streams strike here. */
export class StreamConnection {
  muted = false;
  private hasGap = false;
  private heldBackMessage: ConnectionMessage | undefined;
  private closeListeners: (() => void)[] = [];
  private open = true;
  /** What a slow line still carries, and when the last of it arrives. */
  private delayedMessages = { count: 0, until: 0 };

  constructor(
    private readonly world: World,
    readonly target: RequestTarget,
    private readonly wire: Wire,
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

  /** Runs when the line has ended, whoever ended it; at once when it already has. */
  onClose(run: () => void) {
    if (this.open) this.closeListeners.push(run);
    else run();
  }

  end() {
    this.wire.end();
    this.handleClose();
  }

  cut() {
    this.wire.cut();
    this.handleClose();
  }

  /** Ends its silence and its slowness. */
  restore() {
    this.muted = false;
    this.delay = 0;
    if (this.hasGap && this.wire.isGapless) this.cut();
  }

  handleClose() {
    if (!this.open) return;
    this.open = false;
    this.world.connections.remove(this);
    for (const run of this.closeListeners) run();
  }

  comment(text: string) {
    if (!this.muted) this.deliver(() => this.wire.comment?.(text));
  }

  private write(message: ConnectionMessage) {
    this.deliver(() => this.wire.write(message));
  }

  /** Over a slow line everything comes later, but in its order. */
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

/** All lines that are open, the oldest first. */
export class StreamConnections {
  private readonly open = new Set<StreamConnection>();

  constructor(private readonly world: World) {}

  add(connection: StreamConnection) {
    this.open.add(connection);
  }

  remove(connection: StreamConnection) {
    this.open.delete(connection);
  }

  /** Cuts or mutes what is open; what is left of the fault's times waits for lines that open later. */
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

/** Strikes a line that has just opened with a fault that has waited for it. */
export function applyPendingFault(world: World, connection: StreamConnection) {
  const fault = world.faults.take(connection.target, connectionFaultKinds);
  if (fault) applyConnectionFault(connection, fault);
}

export interface EventStream {
  /** Sends one event; the data goes as JSON. */
  send: (kind: string, data: unknown) => void;
  onClose: (run: () => void) => void;
  /** Ends it from this side, in good order. */
  end: () => void;
}

/**
 * Turns a call into a stream of server-sent events. They are counted from the first comment on, and each second one with
 * the last number is the heartbeat, so that the caller notices what he has missed.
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
  const wire: Wire = {
    write: ({ kind, data, id }) => raw.write(`id: ${id}\nevent: ${kind}\ndata: ${data}\n\n`),
    comment: (text) => raw.write(`: ${text}\n\n`),
    end: () => raw.end(),
    cut: () => raw.destroy(),
  };
  const target = getRequestTarget(request);
  const connection = new StreamConnection(world, target, wire, request.fault?.kind === 'slow' ? request.fault.ms : 0);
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
