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
  private overtaken: ConnectionMessage | undefined;
  private closers: (() => void)[] = [];
  private open = true;
  /** What a slow line still carries, and when the last of it arrives. */
  private underWay = { count: 0, until: 0 };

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
      this.overtaken = message;
      return;
    }
    this.write(fault === 'halve' ? { ...message, data: message.data.slice(0, message.data.length / 2) } : message);
    if (fault === 'double') this.write(message);
    if (!this.overtaken) return;
    this.write(this.overtaken);
    this.overtaken = undefined;
  }

  /** Runs when the line has ended, whoever ended it; at once when it already has. */
  onClose(run: () => void) {
    if (this.open) this.closers.push(run);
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
    for (const run of this.closers) run();
  }

  comment(text: string) {
    if (!this.muted) this.pass(() => this.wire.comment?.(text));
  }

  private write(message: ConnectionMessage) {
    this.pass(() => this.wire.write(message));
  }

  /** Over a slow line everything comes later, but in its order. */
  private pass(go: () => void) {
    const { underWay } = this;
    if (this.delay === 0 && underWay.count === 0) return go();
    underWay.count += 1;
    underWay.until = Math.max(underWay.until, this.world.clock.now() + this.delay);
    this.world.clock.at(underWay.until, () => {
      underWay.count -= 1;
      if (this.open) go();
    });
  }
}

/** All lines that are open, the oldest first. */
export class StreamConnections {
  private readonly open = new Set<StreamConnection>();

  constructor(private readonly world: World) {}

  add(line: StreamConnection) {
    this.open.add(line);
  }

  remove(line: StreamConnection) {
    this.open.delete(line);
  }

  /** Cuts or mutes what is open; what is left of the fault's times waits for lines that open later. */
  applyFault(fault: Fault) {
    const struck = [...this.open].filter((line) => isFaultForTarget(fault, line.target)).slice(0, fault.times);
    for (const line of struck) applyConnectionFault(line, fault);
    this.world.faults.add(fault, (fault.times ?? Math.max(struck.length, 1)) - struck.length);
  }

  restoreAll() {
    for (const line of this.open) line.restore();
  }

  endAll() {
    for (const line of this.open) line.end();
  }
}

function applyConnectionFault(line: StreamConnection, { kind }: Fault) {
  if (kind === 'cut') line.cut();
  else line.muted = true;
}

/** Strikes a line that has just opened with a fault that has waited for it. */
export function applyPendingFault(world: World, line: StreamConnection) {
  const fault = world.faults.take(line.target, connectionFaultKinds);
  if (fault) applyConnectionFault(line, fault);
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
  const line = new StreamConnection(world, target, wire, request.fault?.kind === 'slow' ? request.fault.ms : 0);
  const stopHeartbeat = world.clock.every(1000, () => line.comment(String(sent)));
  line.onClose(() => {
    stopHeartbeat();
    request.call.open = false;
  });
  raw.on('close', () => line.handleClose());
  if (request.fault?.kind === 'lose') line.cut();
  else applyPendingFault(world, line);
  line.comment('0');

  return {
    send: (kind, data) => line.send({ kind, data: JSON.stringify(data), id: ++sent }),
    onClose: (run) => line.onClose(run),
    end: () => line.end(),
  };
}
