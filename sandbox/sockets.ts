import { STATUS_CODES, type IncomingMessage, type Server } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer, type WebSocket } from 'ws';
import { callFaults, targetOf } from './faults';
import { greet, Line } from './lines';
import type { BackEnd, World } from './world';

/** A web socket as graphql-ws's `makeServer().opened` takes it. */
export interface Socket {
  protocol: string;
  send: (data: string) => Promise<void>;
  close: (code?: number, reason?: string) => void;
  onMessage: (read: (data: string) => Promise<void>) => void;
}

/**
 * Hands each new web socket to the back end of its path, with the faults of /control in between.
 * Gives back what cuts them all, since a server waits for them when it closes.
 */
export function acceptSockets(server: Server, world: World, backEnds: BackEnd[]) {
  const acceptor = new WebSocketServer({ noServer: true });
  const wires = new Set<Duplex>();
  server.on('upgrade', (request: IncomingMessage, wire: Duplex, head: Buffer) => {
    wires.add(wire);
    wire.on('close', () => wires.delete(wire));
    const target = targetOf(request);
    const backEnd = backEnds.find(({ path, socket }) => socket && `/api/${path}` === target.path);
    if (!backEnd?.socket) return refuse(wire, 404);
    const { socket: opened } = backEnd;

    const query = Object.fromEntries(new URL(request.url ?? '/', 'http://localhost').searchParams);
    const call = world.calls.add({ at: world.clock.now(), ...target, query });
    const fault = world.faults.take(target, callFaults);
    if (fault?.kind === 'hang') return;
    if (fault?.kind === 'drop') return wire.destroy();
    if (fault?.kind === 'status') {
      call.status = fault.status ?? 500;
      return refuse(wire, call.status);
    }

    acceptor.handleUpgrade(request, wire, head, (socket) => {
      call.status = 101;
      call.open = true;
      const line = new Line(world, target, wireOf(socket), fault?.kind === 'slow' ? fault.ms : 0);
      const closed = opened(socketOver(line, socket), world);
      socket.on('close', (code, reason) => {
        call.open = false;
        line.closed();
        closed(code, String(reason));
      });
      if (fault?.kind === 'lose') line.cut();
      else greet(world, line);
    });
  });
  return () => {
    for (const wire of wires) wire.destroy();
  };
}

function refuse(wire: Duplex, status: number) {
  wire.end(`HTTP/1.1 ${status} ${STATUS_CODES[status]}\r\ncontent-length: 0\r\nconnection: close\r\n\r\n`);
}

const wireOf = (socket: WebSocket) => ({
  write: ({ data }: { data: string }) => socket.send(data),
  end: () => socket.close(1001),
  cut: () => socket.terminate(),
});

const socketOver = (line: Line, socket: WebSocket): Socket => ({
  protocol: socket.protocol,
  send: async (data) => line.send({ data }),
  close: (code, reason) => socket.close(code, reason),
  onMessage: (read) => {
    socket.on('message', (data: Buffer) => void read(data.toString()));
  },
});
