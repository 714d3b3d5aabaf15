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
 * 3. Take the time, timers and random numbers from `world.clock` and `world.random(name)`, never from `Date.now`,
 *    `setTimeout` or `Math.random`. Schedule tasks as callbacks on the clock, because `forward` runs all callbacks
 *    before it returns, while promises continue only afterwards.
 * 4. For a stream, call `const stream = openEventStream(world, request, reply)` from `streamConnections.ts`, then
 *    `stream.send(kind, data)` and `stream.onClose(stop)`. Heartbeats and the faults of /control are added
 *    automatically.
 * 5. For web sockets, set `socket` in the `BackEnd`. The socket that it receives can be passed to graphql-ws's
 *    `makeServer().opened`.
 * 6. The back end that manages the trading accounts sets `world.brokerControls`. /control uses it for markets, prices,
 *    balances, restrictions and account records.
 */

export interface RouteContext {
  app: FastifyInstance;
  world: World;
}

export interface BackEnd {
  /** Path segment after /api/. */
  path: string;
  /** Whether all routes are public, as for the sign-in and external pages. */
  withoutToken?: boolean;
  /** Required token scope. Defaults to "account". */
  tokenScope?: TokenScope;
  routes?: (context: RouteContext) => void;
  /**
   * Handles a new web socket. The back end has to check the token itself. Returns a function that is called when the
   * socket has closed.
   */
  socket?: (socket: ServerSocket, world: World) => (code: number, reason: string) => void;
}

/** Price that is fixed until it is released, so that tests can check exact amounts. */
export interface HeldPrice {
  bid: number;
  offer: number;
  /** Overrides the conversion rate from the profit currency to any home currency. */
  conversion?: number;
  low?: number;
  high?: number;
  close?: number;
}

export interface PriceChange {
  hold?: (HeldPrice & { instrument: string })[];
  /** IDs of the instruments to release, or `true` for all of them. */
  release?: true | string[];
  /** Price interval for all open instruments, in milliseconds. `null` restores the defaults. */
  tickMs?: number | null;
}

/**
 * Broker functions for the /control routes. They throw an `ApiError` for unknown accounts, instruments or restrictions.
 */
export interface BrokerControls {
  /**
   * Opens or closes markets manually. Defaults to all markets. An opened market stays open until the end of its current
   * or next regular trading session. A closed market stays closed until its next regular session starts.
   */
  setMarketsOpen(change: { open: boolean; instruments?: string[] }): void;
  changePrices(change: PriceChange): void;
  /** Sets an account's balance, and records the difference as a correction. */
  setBalance(change: { account: string; balance: number }): void;
  /** Restricts an account's new orders. Replaces earlier restrictions. */
  setRestrictions(change: { account: string; types: string[] }): void;
  buildBooksResponse(accountId: string | undefined): unknown;
}

export interface SceneOptions {
  scene?: SceneName;
  seed?: number;
  /** Start time of the scene, in milliseconds since the epoch. Defaults to the system time. */
  at?: number;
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
 * Defines state for each scene. It is created when the scene starts or when it is first used, and discarded when the
 * next scene starts.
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

/** State shared by all back ends: one customer, one clock and a random seed for the simulated day. */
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

  /** Ends the current scene with everything that belongs to it, and starts a new one. */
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

  /** Cancels all scheduled tasks, closes all streams and releases delayed responses. */
  close() {
    this.delayedResponses.releaseAll();
    this.clock.stop();
    this.connections.endAll();
  }

  /**
   * Resolves when this process has no requests in flight, except delayed ones, and has read all messages from its
   * streams.
   */
  async waitUntilIdle() {
    for (let idleTurns = 0; idleTurns < 3; idleTurns++) {
      await new Promise((resolve) => setImmediate(resolve));
      if (this.inFlightRequests.count > this.delayedResponses.count) idleTurns = 0;
    }
  }

  /** Returns a separate random source for each name, so that back ends don't affect each other's random numbers. */
  random(name: string): RandomSource {
    return createSeededRandom(this.scene.seed, name);
  }

  /** Current maintenance window, or undefined if there is none. */
  get maintenance() {
    return this.announcedMaintenance && this.clock.now() < this.announcedMaintenance.to
      ? this.announcedMaintenance
      : undefined;
  }

  set maintenance(maintenance: MaintenanceWindow | undefined) {
    this.announcedMaintenance = maintenance;
  }
}
