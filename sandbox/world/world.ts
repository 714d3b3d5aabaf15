import { setImmediate } from 'node:timers';
import type { FastifyInstance } from 'fastify';
import { CallLog } from './callLog';
import { SandboxClock } from './clock';
import { PendingFaults } from './faults';
import { DelayedResponses } from './delayedResponses';
import { InFlightRequests } from './inFlightRequests';
import { StreamConnections } from './streamConnections';
import { createSeededRandom, type RandomSource } from './random';
import { ApiError } from './apiError';
import { scenes, type SceneName, type SceneRules } from './scenes';
import type { ServerSocket } from './webSockets';
import { AccessTokens, type TokenScope } from './accessTokens';
import { createUser, divisions, type User } from './user';

/*
 * How to add a back end
 *
 * 1. Export a `BackEnd` from one file per external API, and list it in `server/backends.ts`. `app` is a fastify
 *    instance whose routes are under /api/<path>. The bearer token is checked before a route runs, unless the route
 *    sets `config: { withoutToken: true }`. If a route throws an `ApiError`, the response has status 400 and contains
 *    its message.
 * 2. Create state with `defineSceneState`, for example `export const getBroker = defineSceneState((world) => new
 *    Broker(world))`, and read it with `getBroker(world)`. It is created when a scene starts and discarded when the
 *    scene ends. Don't keep state anywhere else.
 * 3. Take the time, timers and random numbers from `world.clock` and `world.random(name)`, never from the machine.
 *    Schedule tasks as callbacks on the clock, because `forward` runs all callbacks before it returns, while promises
 *    continue only afterwards.
 * 4. For a stream, call `const stream = openEventStream(world, request, reply)` from `streamConnections.ts`, then
 *    `stream.send(kind, data)` and `stream.onClose(stop)`. Heartbeats and the faults of /control are added
 *    automatically.
 * 5. For web sockets, set `socket` of the `BackEnd`. It gets the type of socket that `makeServer().opened` of
 *    graphql-ws takes.
 * 6. The back end that keeps the accounts' books sets `world.brokerControls`, which /control uses for markets, prices,
 *    balances, restrictions and books.
 */

export interface RouteContext {
  app: FastifyInstance;
  world: World;
}

export interface BackEnd {
  /** Path segment after /api/. */
  path: string;
  /** Whether all routes can be called without a token, such as sign-in and outside pages. */
  withoutToken?: boolean;
  /** Scope of the tokens that the back end accepts. Defaults to "account". */
  tokenScope?: TokenScope;
  routes?: (context: RouteContext) => void;
  /**
   * Handles a new web socket and returns a function that is called when the socket has closed. It has to check the
   * token itself.
   */
  socket?: (socket: ServerSocket, world: World) => (code: number, reason: string) => void;
}

/** Price that stays fixed until it is released, so that tests can check exact amounts. */
export interface HeldPrice {
  bid: number;
  offer: number;
  /** Replaces the conversion rate between the profit currency and any home currency. */
  conversion?: number;
  low?: number;
  high?: number;
  close?: number;
}

export interface PriceChange {
  hold?: (HeldPrice & { instrument: string })[];
  /** IDs of the instruments whose prices are released, or `true` for all. */
  release?: true | string[];
  /** Time between two prices of each open instrument, in milliseconds. `null` restores the default rate. */
  tickMs?: number | null;
}

/**
 * Functions that the broker provides for the /control routes. They throw an `ApiError` for unknown accounts,
 * instruments or restrictions.
 */
export interface BrokerControls {
  /**
   * Opens or closes markets outside their trading hours, until the trading hours result in the same state. If no
   * instruments are given, all markets are affected.
   */
  setMarketsOpen(change: { open: boolean; instruments?: string[] }): void;
  changePrices(change: PriceChange): void;
  /** Sets the balance of an account. The difference is recorded as a correction. */
  setBalance(change: { account: string; balance: number }): void;
  /** Restricts which orders an account can place. Replaces earlier restrictions. */
  setRestrictions(change: { account: string; types: string[] }): void;
  buildBooksResponse(accountId: string | undefined): unknown;
}

export interface SceneOptions {
  scene?: SceneName;
  seed?: number;
  /** Milliseconds since the epoch. Defaults to the machine's time. */
  at?: number;
  /** Number of the user's division. */
  division?: number;
}

export interface MaintenanceWindow {
  maintenanceTypes: string[];
  to: number;
}

declare module 'fastify' {
  interface FastifyContextConfig {
    withoutToken?: boolean;
  }
}

const sceneStateGetters = new Set<(world: World) => unknown>();

/**
 * Defines state that belongs to a scene. It is created when a scene starts, or earlier if it is used before, and
 * discarded when the next scene starts.
 */
export function defineSceneState<State>(createState: (world: World) => State): (world: World) => State {
  const states = new WeakMap<object, State>();
  const getState = (world: World) => {
    if (!states.has(world.scene)) states.set(world.scene, createState(world));
    return states.get(world.scene) as State;
  };
  sceneStateGetters.add(getState);
  return getState;
}

/** State that all back ends share: one customer, one clock and a random seed that determines the simulated day. */
export class World {
  readonly clock: SandboxClock;
  readonly tokens: AccessTokens;
  readonly faults = new PendingFaults();
  readonly connections = new StreamConnections(this);
  readonly callLog = new CallLog();
  readonly delayedResponses: DelayedResponses;
  readonly inFlightRequests = new InFlightRequests();
  scene!: Required<SceneOptions> & { rules: SceneRules };
  user!: User;
  brokerControls: BrokerControls | undefined;
  private announcedMaintenance: MaintenanceWindow | undefined;

  constructor(options: SceneOptions & { held?: boolean } = {}) {
    this.clock = new SandboxClock({ held: options.held });
    this.tokens = new AccessTokens(this.clock);
    this.delayedResponses = new DelayedResponses(this.clock);
    this.startScene(options);
  }

  /** Ends the current scene and everything that belongs to it, then starts another one. */
  startScene({ scene = 'everyday', seed = 1, at = Date.now(), division = 4 }: SceneOptions = {}) {
    if (!Object.hasOwn(scenes, scene))
      throw new ApiError(`There is no scene "${scene}". Available scenes: ${Object.keys(scenes).join(', ')}.`);
    if (!divisions.includes(division))
      throw new ApiError(`There is no division ${division}. Available divisions: ${divisions.join(', ')}.`);
    this.close();
    this.faults.clear();
    this.callLog.clear();
    this.tokens.refuseAll();
    this.clock.set(at);
    this.brokerControls = undefined;
    this.announcedMaintenance = undefined;
    const rules: SceneRules = scenes[scene];
    this.scene = { scene, seed, at, division, rules };
    this.user = createUser(division, rules, at);
    for (const getState of sceneStateGetters) getState(this);
  }

  /** Stops all scheduled tasks, closes all streams and releases delayed responses. */
  close() {
    this.delayedResponses.releaseAll();
    this.clock.stop();
    this.connections.endAll();
  }

  /**
   * Resolves when this process has no requests in flight except those that are being delayed, and has read all messages
   * from its streams.
   */
  async waitUntilIdle() {
    for (let idleTurns = 0; idleTurns < 3; idleTurns++) {
      await new Promise((resolve) => setImmediate(resolve));
      if (this.inFlightRequests.count > this.delayedResponses.count) idleTurns = 0;
    }
  }

  /**
   * Returns a separate random source for each name, so that the random numbers of one back end don't affect another.
   */
  random(name: string): RandomSource {
    return createSeededRandom(this.scene.seed, name);
  }

  /** Current maintenance, or undefined if there is none. */
  get maintenance() {
    return this.announcedMaintenance && this.clock.now() < this.announcedMaintenance.to
      ? this.announcedMaintenance
      : undefined;
  }

  set maintenance(maintenance: MaintenanceWindow | undefined) {
    this.announcedMaintenance = maintenance;
  }
}
