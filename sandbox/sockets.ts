import type { Server } from 'node:http';
import type { World } from './world';

export function acceptSockets(server: Server, world: World) {
  void server;
  void world;
}
