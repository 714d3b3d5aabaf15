import { backEnds } from './server/backends';
import { createControl, type SandboxControl } from './server/control';
import { createInProcessFetch } from './server/createInProcessFetch';
import { createInProcessWebSocket } from './server/createInProcessWebSocket';
import { createServer } from './server/server';
import type { SandboxClock } from './world/clock';
import { connectSocketToBackEnd } from './world/webSockets';
import { World, type SceneOptions } from './world/world';

export { submitSignInPage } from './identity/submitSignInPage';
export type { Account, AccountType, User } from './world/user';
export type { RecordedCall } from './world/callLog';
export type { SandboxControl } from './server/control';
export type { Fault } from './world/faults';
export { wednesdayNoon } from './world/wednesdayNoon';
export type { SceneOptions } from './world/world';

export interface SandboxOptions extends SceneOptions {
  /** Defaults to any free port. */
  port?: number;
  /** Folder that contains the web build. */
  dist?: string;
  /** URL of the bundler's development server. If set, `dist` is only used for the chart page. */
  devServer?: string;
  /** Whether to start with a frozen clock, which moves only when the test moves it. */
  held?: boolean;
}

export interface Sandbox {
  url: string;
  control: SandboxControl;
  /** The sandbox's clock. An app in the same process can share it. */
  clock: SandboxClock;
  /** Sends requests to the sandbox in the same process, without using the network. */
  fetch: typeof fetch;
  /** Opens web sockets to the sandbox in the same process, without using the network. */
  WebSocket: typeof WebSocket;
  close: () => Promise<void>;
}

/** Starts the simulated back ends in the current process. */
export async function startSandbox({ port = 0, dist, devServer, ...options }: SandboxOptions = {}): Promise<Sandbox> {
  const world = new World(options);
  const control = createControl(world);
  const app = createServer({ world, control, dist, devServer });
  const close = async () => {
    world.close();
    world.inFlightRequests.close();
    await app.close();
    // Cancels tasks that requests may have scheduled while the server was closing.
    world.clock.stop();
  };
  try {
    // With "localhost", the server is reachable over IPv4 and IPv6, but only from this machine.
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
    WebSocket: createInProcessWebSocket((caller) =>
      connectSocketToBackEnd(world, backEnds, caller),
    ) as unknown as typeof WebSocket,
    close,
  };
}
