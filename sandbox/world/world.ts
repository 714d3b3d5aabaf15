import { setImmediate } from 'node:timers';
import type { FastifyInstance } from 'fastify';
import { Calls } from './calls';
import { SandboxClock } from './clock';
import { Faults } from './faults';
import { LateAnswers } from './lateAnswers';
import { OwnCalls } from './ownCalls';
import { Lines } from './lines';
import { seededRandom, type Random } from './random';
import { Refusal } from './refusal';
import { scenes, type SceneName, type SceneRules } from './scenes';
import type { Socket } from './sockets';
import { type Reach, Tokens } from './tokens';
import { createUser, divisions, type User } from './user';

/*
 * How a back end plugs in
 *
 * 1. A file per outside interface exports a `BackEnd`; `server/backends.ts` lists it. `app` is a fastify instance whose
 *    routes lie under /api/<path>. The bearer token has been checked before a route runs (a route that needs
 *    none says `config: { withoutToken: true }`). A thrown `Refusal` answers 400 with its message.
 * 2. State comes from `perScene`: `export const brokerOf = perScene((world) => new Broker(world))`, then
 *    `brokerOf(world)` anywhere. It is made when a scene begins and dropped with it; nothing else may keep state.
 * 3. Time, timers and chance come from `world.clock` and `world.random(name)`, never from the machine. Plan with
 *    callbacks on the clock: `forward` runs them all before it answers, while a promise continues only afterwards.
 * 4. Streams: `const stream = openEventStream(world, request, reply)` of `lines.ts`, then `stream.send(kind, data)`
 *    and `stream.onClose(stop)`. Heartbeats and the faults of /control come by themselves.
 * 5. A socket: `socket` of the `BackEnd`, which has the form that graphql-ws's `makeServer().opened` takes.
 * 6. The back end that keeps the books sets `world.levers`, for /control/markets, prices, balance, restrictions and books.
 */

export interface Place {
  app: FastifyInstance;
  world: World;
}

export interface BackEnd {
  /** The name under /api. */
  path: string;
  /** No call of it carries a token: outside pages, the sign-in. */
  withoutToken?: boolean;
  /** Which tokens open it, if not the customer's own. */
  reach?: Reach;
  routes?: (place: Place) => void;
  /** Takes each new socket and returns what is to be done when it has closed. It checks the token itself. */
  socket?: (socket: Socket, world: World) => (code: number, reason: string) => void;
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

/** What the keeper of the books lends to the control addresses. All throw a `Refusal` for what they don't know. */
export interface Levers {
  /** Opens or closes the markets of these instruments, or of all, until the scene ends. */
  markets(change: { open: boolean; instruments?: string[] }): void;
  prices(change: PriceChange): void;
  /** Sets an account's balance, as a correction in its books. */
  balance(change: { account: string; balance: number }): void;
  /** What an account may not order, in place of what was imposed on it before. */
  restrictions(change: { account: string; types: string[] }): void;
  books(accountId: string | undefined): unknown;
}

export interface SceneOptions {
  scene?: SceneName;
  seed?: number;
  /** Milliseconds since the epoch; the machine's time when left out. */
  at?: number;
  /** The user's division, by its number. */
  division?: number;
}

export interface Maintenance {
  maintenanceTypes: string[];
  to: number;
}

declare module 'fastify' {
  interface FastifyContextConfig {
    withoutToken?: boolean;
  }
}

const keepers = new Set<(world: World) => unknown>();

/** State that lives as long as a scene: made when one begins (or at its first use before), gone with the next. */
export function perScene<State>(make: (world: World) => State): (world: World) => State {
  const states = new WeakMap<object, State>();
  const stateOf = (world: World) => {
    if (!states.has(world.scene)) states.set(world.scene, make(world));
    return states.get(world.scene) as State;
  };
  keepers.add(stateOf);
  return stateOf;
}

/** Everything that the back ends share: one customer, one clock, one day that the seed decides. */
export class World {
  readonly clock: SandboxClock;
  readonly tokens: Tokens;
  readonly faults = new Faults();
  readonly lines = new Lines(this);
  readonly calls = new Calls();
  readonly lateAnswers: LateAnswers;
  readonly ownCalls = new OwnCalls();
  scene!: Required<SceneOptions> & { rules: SceneRules };
  user!: User;
  levers: Levers | undefined;
  private announced: Maintenance | undefined;

  constructor(options: SceneOptions & { held?: boolean } = {}) {
    this.clock = new SandboxClock({ held: options.held });
    this.tokens = new Tokens(this.clock);
    this.lateAnswers = new LateAnswers(this.clock);
    this.begin(options);
  }

  /** Ends the running scene with all that hangs on it and begins another. */
  begin({ scene = 'everyday', seed = 1, at = Date.now(), division = 4 }: SceneOptions = {}) {
    if (!Object.hasOwn(scenes, scene))
      throw new Refusal(`There is no scene "${scene}", only ${Object.keys(scenes).join(', ')}.`);
    if (!divisions.includes(division))
      throw new Refusal(`There is no division ${division}, only ${divisions.join(', ')}.`);
    this.close();
    this.faults.clear();
    this.calls.clear();
    this.tokens.refuseAll();
    this.clock.set(at);
    this.levers = undefined;
    this.announced = undefined;
    const rules: SceneRules = scenes[scene];
    this.scene = { scene, seed, at, division, rules };
    this.user = createUser(division, rules, at);
    for (const stateOf of keepers) stateOf(this);
  }

  /** Nothing moves any more, and nobody is kept waiting. */
  close() {
    this.lateAnswers.releaseAll();
    this.clock.stop();
    this.lines.end();
  }

  /** When this process has no call under way but those that are kept waiting, and has read what streams brought. */
  async atRest() {
    for (let quiet = 0; quiet < 3; quiet++) {
      await new Promise((resolve) => setImmediate(resolve));
      if (this.ownCalls.count > this.lateAnswers.count) quiet = 0;
    }
  }

  /** A source of chance of its own for each name: what one back end draws changes nothing for another. */
  random(name: string): Random {
    return seededRandom(this.scene.seed, name);
  }

  /** What is under maintenance now, if anything. */
  get maintenance() {
    return this.announced && this.clock.now() < this.announced.to ? this.announced : undefined;
  }

  set maintenance(maintenance: Maintenance | undefined) {
    this.announced = maintenance;
  }
}
