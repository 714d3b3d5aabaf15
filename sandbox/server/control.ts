/*
 * Turns input from tests and HTTP callers into changes of one simulated `World`. `createControl`
 * closes over that world, and its functions pass their input through a strict schema before they
 * touch any state. `registerControlRoutes` then maps a method and a path to the same functions, so
 * both ways in share the same checks and results. Functions that concern markets, prices, accounts
 * or books also need the world to have a broker.
 */
import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { validateInput } from '../world/validateInput';
import { callFaultKinds, connectionFaultKinds, messageFaultKinds, type Fault } from '../world/faults';
import { getEconomicCalendar } from '../newsroom/calendar';
import { getNews } from '../newsroom/news';
import { recordsChangeSchema } from '../newsroom/records';
import { createFundingControl } from '../funding/createFundingControl';
import { createHubControl } from '../hub/createHubControl';
import { getInbox, inboxChangeSchema } from '../inbox/messages';
import { ApiError } from '../world/apiError';
import { scenes } from '../world/scenes';
import { idTokenClaims } from '../world/accessTokens';
import { divisions } from '../world/user';
import type { World } from '../world/world';

/**
 * `v.number()` alone accepts infinity, which JSON can produce from a literal such as 1e999. The
 * sign is left open, so schemas that need a lower bound add their own.
 */
const millisecondsSchema = v.pipe(v.number(), v.finite());
/** From 1970 to 5138, well within the range of `Date`. */
const timestampSchema = v.pipe(millisecondsSchema, v.minValue(0), v.maxValue(1e14));
/**
 * In milliseconds: 31 * 86,400,000 = 2,678,400,000. This is the longest accepted `forward` step,
 * and exactly this value still passes.
 */
const month = 31 * 86_400_000;
const count = v.pipe(v.number(), v.integer(), v.minValue(1));

/**
 * Strict objects reject unknown keys, so a misspelt option causes an error instead of being
 * silently ignored.
 */
const sceneOptionsSchema = v.strictObject({
  scene: v.optional(v.picklist(Object.keys(scenes) as (keyof typeof scenes)[])),
  seed: v.optional(v.pipe(v.number(), v.integer())),
  at: v.optional(timestampSchema),
  division: v.optional(v.picklist(divisions)),
});
const clockChangeSchema = v.strictObject({
  at: v.optional(timestampSchema),
  held: v.optional(v.boolean()),
  forward: v.optional(
    v.pipe(
      millisecondsSchema,
      v.minValue(0),
      v.maxValue(month, 'All ticks are simulated, so use "at" for longer jumps'),
    ),
  ),
});
/**
 * Header names are limited to word characters and hyphens, and values to tabs and printable ASCII,
 * so a line break can't end up in a simulated response's headers.
 */
const faultSchema = v.strictObject({
  path: v.string(),
  method: v.optional(v.string()),
  kind: v.picklist([...callFaultKinds, ...connectionFaultKinds, ...messageFaultKinds]),
  times: v.optional(count),
  status: v.optional(v.pipe(v.number(), v.integer(), v.minValue(200), v.maxValue(599))),
  headers: v.optional(v.record(v.pipe(v.string(), v.regex(/^[\w-]+$/)), v.pipe(v.string(), v.regex(/^[\t -~]*$/)))),
  body: v.optional(v.unknown()),
  ms: v.optional(v.pipe(millisecondsSchema, v.minValue(0))),
});
/**
 * Borrows the milliseconds schema for its finite check only, as the value is in seconds. Zero and
 * negative numbers pass.
 */
const tokenOptionsSchema = v.strictObject({ seconds: v.optional(millisecondsSchema) });
const marketChangeSchema = v.strictObject({ open: v.boolean(), instruments: v.optional(v.array(v.string())) });
const nonNegativeNumberSchema = v.pipe(v.number(), v.finite(), v.minValue(0));
/**
 * `release` takes either `true` or a list of names, but not `false`. For `tickMs`, `null` is a
 * value of its own, distinct from leaving the field out, and the smallest number is 2.
 */
const priceChangeSchema = v.strictObject({
  hold: v.optional(
    v.array(
      v.strictObject({
        instrument: v.string(),
        bid: nonNegativeNumberSchema,
        offer: nonNegativeNumberSchema,
        conversion: v.optional(nonNegativeNumberSchema),
        low: v.optional(nonNegativeNumberSchema),
        high: v.optional(nonNegativeNumberSchema),
        close: v.optional(nonNegativeNumberSchema),
      }),
    ),
  ),
  release: v.optional(v.union([v.literal(true), v.array(v.string())])),
  tickMs: v.optional(v.nullable(v.pipe(v.number(), v.integer(), v.minValue(2)))),
});
const balanceChangeSchema = v.strictObject({ account: v.string(), balance: nonNegativeNumberSchema });
const restrictionChangeSchema = v.strictObject({ account: v.string(), types: v.array(v.string()) });
/**
 * Both sides of the comparison say "is missing", so they agree only if both fields are set or both
 * are absent. With just `to`, it compares true with false and fails. An empty list counts as set.
 */
const maintenanceSchema = v.pipe(
  v.strictObject({ maintenanceTypes: v.optional(v.array(v.string())), to: v.optional(timestampSchema) }),
  v.check(
    ({ maintenanceTypes, to }) => !maintenanceTypes === (to === undefined),
    'maintenanceTypes and "to" must be set together',
  ),
);
const callsQuerySchema = v.strictObject({ path: v.optional(v.string()) });
const booksQuerySchema = v.strictObject({ account: v.optional(v.string()) });

/**
 * Looks up the controls on each call instead of once in `createControl`, so it follows later
 * changes to the world. Without a broker, callers get an `ApiError` before anything changes.
 */
function getBrokerControls({ brokerControls }: World) {
  if (!brokerControls) throw new ApiError('There is no broker.');
  return brokerControls;
}

/** Creates the functions that control the sandbox. The routes under /control call the same functions. */
export function createControl(world: World) {
  // The funding and hub functions are spread in last, so one that shares a name with a function
  // above would replace it.
  return {
    /**
     * Ends the current scene, including its streams, faults and log, and starts a new one. Returns the scene and the
     * user's accounts.
     */
    reset: (options?: v.InferInput<typeof sceneOptionsSchema>) => {
      // Must come before the reads below, which describe the new scene and its user. The scene's
      // `rules` are left out of the result.
      world.startScene(validateInput(sceneOptionsSchema, options));
      const { rules: _, ...scene } = world.scene;
      return { ...scene, accounts: world.user.accounts };
    },
    /** Returns the names of the current scene and all available scenes. */
    scene: () => ({ scene: world.scene.scene, scenes: Object.keys(scenes) }),
    /**
     * Freezes, sets, advances or releases the clock. Several changes are applied in this order. Resolves when all due
     * tasks have run and their responses and messages have arrived.
     */
    clock: async (change?: v.InferInput<typeof clockChangeSchema>) => {
      const { at, held, forward } = validateInput(clockChangeSchema, change);
      // Waits for requests that were sent before this change.
      await world.waitUntilIdle();
      // The order decides the result: with `at` T and `forward` 60,000, the clock is set to T and
      // then advanced to T + 60,000. The other way round, setting it would discard the advance. An
      // omitted `held` matches neither comparison and leaves the clock held or running as it was.
      if (held === true) world.clock.hold();
      // Compares with `undefined` because 0 is a valid time.
      if (at !== undefined) world.clock.set(at);
      if (forward !== undefined) world.clock.forward(forward);
      if (held === false) world.clock.release();
      // Responses that were held back go out first. The second wait for idleness then covers the
      // work that their arrival sets off.
      await world.delayedResponses.waitUntilSent();
      await world.waitUntilIdle();
      return { at: world.clock.now(), held: world.clock.held };
    },
    // The two connection faults act on `world.connections`, while the other kinds are added to
    // `world.faults`. A new kind of connection fault needs its own case here.
    fault: (options: Fault) => {
      const next = validateInput(faultSchema, options);
      if (next.kind === 'cut' || next.kind === 'mute') world.connections.applyFault(next);
      else world.faults.add(next);
      return {};
    },
    // `fault` stores its effects in two places, so both have to be reset. Clearing only the list
    // would leave cut or muted connections as they are.
    endFaults: () => {
      world.faults.clear();
      world.connections.restoreAll();
      return {};
    },
    // The access token and the ID token claims get the same lifetime, an hour by default. The
    // default replaces only a missing value, so an explicit 0 is kept.
    token: (options?: v.InferInput<typeof tokenOptionsSchema>) => {
      const { seconds = 3600 } = validateInput(tokenOptionsSchema, options);
      return {
        accessToken: world.tokens.issue(seconds),
        idTokenClaims: idTokenClaims(world.user, world.clock.now(), seconds),
      };
    },
    refuseTokens: () => {
      world.tokens.refuseAll();
      return {};
    },
    // Returns the validated change, not the resulting state of the markets. `prices`, `balance`
    // and `restrictions` do the same.
    markets: (change: v.InferInput<typeof marketChangeSchema>) => {
      const next = validateInput(marketChangeSchema, change);
      getBrokerControls(world).setMarketsOpen(next);
      return next;
    },
    /** Holds or releases prices, and sets the price interval. Takes effect immediately, even if the clock is frozen. */
    prices: (change: v.InferInput<typeof priceChangeSchema>) => {
      const next = validateInput(priceChangeSchema, change);
      getBrokerControls(world).changePrices(next);
      return next;
    },
    balance: (change: v.InferInput<typeof balanceChangeSchema>) => {
      const next = validateInput(balanceChangeSchema, change);
      getBrokerControls(world).setBalance(next);
      return next;
    },
    /**
     * Restricts the account's new orders. Pass an empty list to remove the restrictions. Close-only accounts stay
     * close-only.
     */
    restrictions: (change: v.InferInput<typeof restrictionChangeSchema>) => {
      const next = validateInput(restrictionChangeSchema, change);
      getBrokerControls(world).setRestrictions(next);
      return next;
    },
    /** Announces maintenance until `to`. Call it without fields to end the maintenance. */
    maintenance: (change?: v.InferInput<typeof maintenanceSchema>) => {
      const { maintenanceTypes, to } = validateInput(maintenanceSchema, change);
      // Replaces the previous announcement instead of merging with it. Because an empty list is
      // truthy, `{ maintenanceTypes: [], to }` still sets an announcement, and only a call without
      // both fields clears it.
      world.maintenance = maintenanceTypes && to !== undefined ? { maintenanceTypes, to } : undefined;
      return world.maintenance ?? {};
    },
    /** Adds events to the economic calendar, or replaces all of them. */
    calendar: (change: v.InferInput<typeof recordsChangeSchema>) =>
      getEconomicCalendar(world).change(validateInput(recordsChangeSchema, change)),
    news: (change: v.InferInput<typeof recordsChangeSchema>) =>
      getNews(world).change(validateInput(recordsChangeSchema, change)),
    /** Adds messages to the top of the customer's inbox, or replaces all of them. Returns all messages. */
    inbox: (change?: v.InferInput<typeof inboxChangeSchema>) => {
      // Without an argument this only reads, which is how the GET route uses it.
      if (change) getInbox(world).change(validateInput(inboxChangeSchema, change));
      return getInbox(world).list();
    },
    /** Returns the received calls, oldest first. "*" in the path is a wildcard. */
    calls: (path?: string) => world.callLog.list(path),
    books: (accountId?: string) => getBrokerControls(world).buildBooksResponse(accountId),
    ...createFundingControl(world),
    ...createHubControl(world),
  };
}

/**
 * Derived from the implementation, so a function added above becomes part of the type without a
 * second declaration.
 */
export type SandboxControl = ReturnType<typeof createControl>;

/**
 * The paths are relative to `app`, so the prefix comes from the caller that registers these
 * routes.
 */
export async function registerControlRoutes(app: FastifyInstance, { control }: { control: SandboxControl }) {
  // Fastify refuses to add a parser for a type that already has one, hence the removal first. An
  // empty body parses to `undefined`, so a POST without JSON still works for functions with
  // optional input, while a body of another type gets a hint instead of being misread.
  for (const type of ['application/x-www-form-urlencoded', '*']) {
    app.removeContentTypeParser(type);
    app.addContentTypeParser(type, { parseAs: 'string' }, async (_request: unknown, body: string) => {
      if (body) throw new ApiError('Send JSON, with the header "content-type: application/json".');
    });
  }
  // Each `run` gets the body first and the query second. The GET entries wrap their function where
  // it takes optional input, so that the request can't supply an argument by accident. `POST
  // transfers` chooses by shape: a body with an `account` key goes to `receive`, and anything
  // else, even no body, goes to `moveTransfer`.
  const routes: [method: 'GET' | 'POST' | 'DELETE', path: string, run: (body: never, query: unknown) => unknown][] = [
    ['POST', 'reset', control.reset],
    ['GET', 'scene', control.scene],
    ['GET', 'clock', () => control.clock()],
    ['POST', 'clock', control.clock],
    ['POST', 'faults', control.fault],
    ['DELETE', 'faults', control.endFaults],
    ['POST', 'tokens', control.token],
    ['DELETE', 'tokens', control.refuseTokens],
    ['POST', 'markets', control.markets],
    ['POST', 'prices', control.prices],
    ['POST', 'balance', control.balance],
    ['POST', 'restrictions', control.restrictions],
    ['POST', 'maintenance', control.maintenance],
    ['POST', 'calendar', control.calendar],
    ['POST', 'news', control.news],
    ['GET', 'inbox', () => control.inbox()],
    ['POST', 'inbox', control.inbox],
    ['GET', 'calls', (_body, query) => control.calls(validateInput(callsQuerySchema, query).path)],
    ['GET', 'books', (_body, query) => control.books(validateInput(booksQuerySchema, query).account)],
    ['POST', 'funding', control.funding],
    ['POST', 'hub', control.hub],
    ['POST', 'statements', control.statements],
    ['GET', 'funnel', () => control.funnel()],
    ['POST', 'funnel', control.funnel],
    ['POST', 'reviews', control.reviews],
    ['GET', 'transfers', () => control.transfers()],
    ['GET', 'sms', () => control.sms()],
    [
      'POST',
      'transfers',
      (body: object | undefined) =>
        'account' in (body ?? {}) ? control.receive(body as never) : control.moveTransfer(body as never),
    ],
    ['GET', 'clients', () => control.clients()],
  ];
  for (const [method, path, run] of routes) {
    app.route({
      method,
      url: `/${path}`,
      // Fastify awaits the returned value, so synchronous functions and promises, such as the one
      // from `clock`, are handled alike.
      handler: async (request) => run(request.body as never, request.query),
    });
  }
  // Fastify prefers exact routes to wildcards, so this only catches what the table lacks. That
  // includes a known path with the wrong method, such as `DELETE /clock`.
  for (const url of ['/', '/*'])
    app.all(url, async () => {
      const availableCalls = routes.map(([method, path]) => `${method} ${path}`).join(', ');
      throw new ApiError(`There is no such call. Available calls: ${availableCalls}.`);
    });
}
