import { backEnds } from './server/backends';
import { createControl, type SandboxControl } from './server/control';
import { createInProcessFetch } from './server/createInProcessFetch';
import { createInProcessWebSocket } from './server/createInProcessWebSocket';
import { createServer } from './server/server';
import type { SandboxClock } from './world/clock';
import { receive } from './world/webSockets';
import { World, type SceneOptions } from './world/world';

export { submitSignInPage } from './identity/submitSignInPage';
export type { Account, AccountType, User } from './world/user';
export type { RecordedCall } from './world/callLog';
export type { SandboxControl } from './server/control';
export type { Fault } from './world/faults';
export { wednesdayNoon } from './world/wednesdayNoon';
export type { SceneOptions } from './world/world';

export interface SandboxOptions extends SceneOptions {
  /** Any free port when left out. */
  port?: number;
  /** The folder of the built page. */
  dist?: string;
  /** The address of the bundler's development server, in place of a built page. */
  devServer?: string;
  /** Starts with the clock held, so that nothing moves until the test says so. */
  held?: boolean;
}

export interface Sandbox {
  url: string;
  control: SandboxControl;
  /** The one that everything in the sandbox lives by. An app in the same process can live by it, too. */
  clock: SandboxClock;
  /** For a caller in the same process: calls that take no network. */
  fetch: typeof fetch;
  /** The same for web sockets. */
  WebSocket: typeof WebSocket;
  close: () => Promise<void>;
}

/** Starts the stand-in back ends on this machine, in the process that asks. */
export async function startSandbox({ port = 0, dist, devServer, ...options }: SandboxOptions = {}): Promise<Sandbox> {
  const world = new World(options);
  const control = createControl(world);
  const app = createServer({ world, control, dist, devServer });
  const close = async () => {
    world.close();
    world.inFlightRequests.close();
    await app.close();
    // A call that was still running may have planned something.
    world.clock.stop();
  };
  try {
    // By its name the server is reached over both IPv4 and IPv6, and from this machine only.
    await app.listen({ port, host: 'localhost' });
  } catch (error) {
    await close();
    throw error;
  }
  const address = app.server.address();
  const actualPort = typeof address === 'object' && address ? address.port : port;
  const url = `http://localhost:${actualPort}`;
  world.inFlightRequests.watch(url);
  return {
    url,
    control,
    clock: world.clock,
    fetch: createInProcessFetch(app),
    WebSocket: createInProcessWebSocket((caller) => receive(world, backEnds, caller)) as unknown as typeof WebSocket,
    close,
  };
}
