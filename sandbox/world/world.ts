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
 * How a back end plugs in
 *
 * 1. A file per outside interface exports a `BackEnd`; `server/backends.ts` lists it. `app` is a fastify instance whose
 *    routes lie under /api/<path>. The bearer token has been checked before a route runs (a route that needs
 *    none says `config: { withoutToken: true }`). A thrown `ApiError` answers 400 with its message.
 * 2. State comes from `defineSceneState`: `export const getBroker = defineSceneState((world) => new Broker(world))`, then
 *    `getBroker(world)` anywhere. It is made when a scene begins and dropped with it; nothing else may keep state.
 * 3. Time, timers and chance come from `world.clock` and `world.random(name)`, never from the machine. Plan with
 *    callbacks on the clock: `forward` runs them all before it answers, while a promise continues only afterwards.
 * 4. Streams: `const stream = openEventStream(world, request, reply)` of `streamConnections.ts`, then `stream.send(kind, data)`
 *    and `stream.onClose(stop)`. Heartbeats and the faults of /control come by themselves.
 * 5. A socket: `socket` of the `BackEnd`, which has the form that graphql-ws's `makeServer().opened` takes.
 * 6. The back end that keeps the books sets `world.levers`, for /control/markets, prices, balance, restrictions and books.
 */

export interface RouteContext {
  app: FastifyInstance;
  world: World;
}

export interface BackEnd {
  /** The name under /api. */
  path: string;
  /** No call of it carries a token: outside pages, the sign-in. */
  withoutToken?: boolean;
  /** Which tokens open it, if not the customer's own. */
  tokenScope?: TokenScope;
  routes?: (context: RouteContext) => void;
  /** Takes each new socket and returns what is to be done when it has closed. It checks the token itself. */
  socket?: (socket: ServerSocket, world: World) => (code: number, reason: string) => void;
}

/** A price that stands still until it is released, so that a sum can be checked to the last digit. */
export interface HeldPrice {
  bid: number;
  offer: number;
  /** Takes the place of the conversion between the profit currency and any home currency. */
  conversion?: number;
  low?: number;
  high?: number;
  close?: number;
}

export interface PriceChange {
  hold?: (HeldPrice & { instrument: string })[];
  /** Ids of held prices, or true for all. */
  release?: true | string[];
  /** How often each open instrument gets a new price; null for its own pace. */
  tickMs?: number | null;
}

/** What the keeper of the books lends to the control addresses. All throw a `ApiError` for what they don't know. */
export interface BrokerControls {
  /** Opens or closes the markets of these instruments, or of all, until the scene ends. */
  setMarketsOpen(change: { open: boolean; instruments?: string[] }): void;
  changePrices(change: PriceChange): void;
  /** Sets an account's balance, as a correction in its books. */
  setBalance(change: { account: string; balance: number }): void;
  /** What an account may not order, in place of what was imposed on it before. */
  setRestrictions(change: { account: string; types: string[] }): void;
  buildBooksResponse(accountId: string | undefined): unknown;
}

export interface SceneOptions {
  scene?: SceneName;
  seed?: number;
  /** Milliseconds since the epoch; the machine's time when left out. */
  at?: number;
  /** The user's division, by its number. */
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

/** State that lives as long as a scene: made when one begins (or at its first use before), gone with the next. */
export function defineSceneState<State>(createState: (world: World) => State): (world: World) => State {
  const states = new WeakMap<object, State>();
  const getState = (world: World) => {
    if (!states.has(world.scene)) states.set(world.scene, createState(world));
    return states.get(world.scene) as State;
  };
  sceneStateGetters.add(getState);
  return getState;
}

/** Everything that the back ends share: one customer, one clock, one day that the seed decides. */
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

  /** Ends the running scene with all that hangs on it and begins another. */
  startScene({ scene = 'everyday', seed = 1, at = Date.now(), division = 4 }: SceneOptions = {}) {
    if (!Object.hasOwn(scenes, scene))
      throw new ApiError(`There is no scene "${scene}", only ${Object.keys(scenes).join(', ')}.`);
    if (!divisions.includes(division))
      throw new ApiError(`There is no division ${division}, only ${divisions.join(', ')}.`);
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

  /** Nothing moves any more, and nobody is kept waiting. */
  close() {
    this.delayedResponses.releaseAll();
    this.clock.stop();
    this.connections.endAll();
  }

  /** When this process has no call under way but those that are kept waiting, and has read what streams brought. */
  async waitUntilIdle() {
    for (let idleTurns = 0; idleTurns < 3; idleTurns++) {
      await new Promise((resolve) => setImmediate(resolve));
      if (this.inFlightRequests.count > this.delayedResponses.count) idleTurns = 0;
    }
  }

  /** A source of chance of its own for each name: what one back end draws changes nothing for another. */
  random(name: string): RandomSource {
    return createSeededRandom(this.scene.seed, name);
  }

  /** What is under maintenance now, if anything. */
  get maintenance() {
    return this.announcedMaintenance && this.clock.now() < this.announcedMaintenance.to
      ? this.announcedMaintenance
      : undefined;
  }

  set maintenance(maintenance: MaintenanceWindow | undefined) {
    this.announcedMaintenance = maintenance;
  }
}
