import type { FastifyInstance } from 'fastify';
import * as v from 'valibot';
import { checked } from '../world/checked';
import { callFaults, lineFaults, messageFaults, type Fault } from '../world/faults';
import { calendarOf } from '../newsroom/calendar';
import { newsOf } from '../newsroom/news';
import { listChange } from '../newsroom/records';
import { fundingControl } from '../funding/control';
import { hubControl } from '../hub/control';
import { inboxChange, inboxOf } from '../inbox/messages';
import { Refusal } from '../world/refusal';
import { scenes } from '../world/scenes';
import { idTokenClaims } from '../world/tokens';
import { divisions } from '../world/user';
import type { World } from '../world/world';

const milliseconds = v.pipe(v.number(), v.finite());
/** From 1970 to 5138, so that a `Date` can still go on from there. */
const moment = v.pipe(milliseconds, v.minValue(0), v.maxValue(1e14));
const month = 31 * 86_400_000;
const count = v.pipe(v.number(), v.integer(), v.minValue(1));

const sceneOptions = v.strictObject({
  scene: v.optional(v.picklist(Object.keys(scenes) as (keyof typeof scenes)[])),
  seed: v.optional(v.pipe(v.number(), v.integer())),
  at: v.optional(moment),
  division: v.optional(v.picklist(divisions)),
});
const clockChange = v.strictObject({
  at: v.optional(moment),
  held: v.optional(v.boolean()),
  forward: v.optional(
    v.pipe(milliseconds, v.minValue(0), v.maxValue(month, 'Every second is lived through; "at" jumps further')),
  ),
});
const fault = v.strictObject({
  path: v.string(),
  method: v.optional(v.string()),
  kind: v.picklist([...callFaults, ...lineFaults, ...messageFaults]),
  times: v.optional(count),
  status: v.optional(v.pipe(v.number(), v.integer(), v.minValue(200), v.maxValue(599))),
  headers: v.optional(v.record(v.pipe(v.string(), v.regex(/^[\w-]+$/)), v.pipe(v.string(), v.regex(/^[\t -~]*$/)))),
  body: v.optional(v.unknown()),
  ms: v.optional(v.pipe(milliseconds, v.minValue(0))),
});
const tokenOptions = v.strictObject({ seconds: v.optional(milliseconds) });
const marketChange = v.strictObject({ open: v.boolean(), instruments: v.optional(v.array(v.string())) });
const figure = v.pipe(v.number(), v.finite(), v.minValue(0));
const priceChange = v.strictObject({
  hold: v.optional(
    v.array(
      v.strictObject({
        instrument: v.string(),
        bid: figure,
        offer: figure,
        conversion: v.optional(figure),
        low: v.optional(figure),
        high: v.optional(figure),
        close: v.optional(figure),
      }),
    ),
  ),
  release: v.optional(v.union([v.literal(true), v.array(v.string())])),
  tickMs: v.optional(v.nullable(v.pipe(v.number(), v.integer(), v.minValue(2)))),
});
const balanceChange = v.strictObject({ account: v.string(), balance: figure });
const restrictionChange = v.strictObject({ account: v.string(), types: v.array(v.string()) });
const maintenance = v.pipe(
  v.strictObject({ maintenanceTypes: v.optional(v.array(v.string())), to: v.optional(moment) }),
  v.check(
    ({ maintenanceTypes, to }) => !maintenanceTypes === (to === undefined),
    'maintenanceTypes and to go together',
  ),
);
const callsQuery = v.strictObject({ path: v.optional(v.string()) });
const booksQuery = v.strictObject({ account: v.optional(v.string()) });

function leversOf({ levers }: World) {
  if (!levers) throw new Refusal('No back end keeps markets and books yet.');
  return levers;
}

/** Changes the sandbox's weather: the same calls as under /control, as functions. */
export function createControl(world: World) {
  return {
    /** Ends the scene with its streams, faults and log, and begins another; tells what the user has in it. */
    reset: (options?: v.InferInput<typeof sceneOptions>) => {
      world.begin(checked(sceneOptions, options));
      const { rules: _, ...scene } = world.scene;
      return { ...scene, accounts: world.user.accounts };
    },
    /** Which scene runs, and which there are. */
    scene: () => ({ scene: world.scene.scene, scenes: Object.keys(scenes) }),
    /** Holds, sets or forwards the clock, in this order; answers when all that fell due has happened. */
    clock: async (change?: v.InferInput<typeof clockChange>) => {
      const { at, held, forward } = checked(clockChange, change);
      // What was asked before the change arrives before it.
      await world.atRest();
      if (held === true) world.clock.hold();
      if (at !== undefined) world.clock.set(at);
      if (forward !== undefined) world.clock.forward(forward);
      if (held === false) world.clock.release();
      await world.lateAnswers.settled();
      await world.atRest();
      return { at: world.clock.now(), held: world.clock.held };
    },
    fault: (options: Fault) => {
      const next = checked(fault, options);
      if (next.kind === 'cut' || next.kind === 'mute') world.lines.strike(next);
      else world.faults.add(next);
      return {};
    },
    endFaults: () => {
      world.faults.clear();
      world.lines.mend();
      return {};
    },
    token: (options?: v.InferInput<typeof tokenOptions>) => {
      const { seconds = 3600 } = checked(tokenOptions, options);
      return {
        accessToken: world.tokens.issue(seconds),
        idTokenClaims: idTokenClaims(world.user, world.clock.now(), seconds),
      };
    },
    refuseTokens: () => {
      world.tokens.refuseAll();
      return {};
    },
    markets: (change: v.InferInput<typeof marketChange>) => {
      const next = checked(marketChange, change);
      leversOf(world).markets(next);
      return next;
    },
    /** Holds prices or releases them, and sets their pace; takes effect at once, also while the clock is held. */
    prices: (change: v.InferInput<typeof priceChange>) => {
      const next = checked(priceChange, change);
      leversOf(world).prices(next);
      return next;
    },
    balance: (change: v.InferInput<typeof balanceChange>) => {
      const next = checked(balanceChange, change);
      leversOf(world).balance(next);
      return next;
    },
    /** What the account may not order from now on; an empty list ends it. */
    restrictions: (change: v.InferInput<typeof restrictionChange>) => {
      const next = checked(restrictionChange, change);
      leversOf(world).restrictions(next);
      return next;
    },
    /** Announces a maintenance until `to`; without fields it ends. */
    maintenance: (change?: v.InferInput<typeof maintenance>) => {
      const { maintenanceTypes, to } = checked(maintenance, change);
      world.maintenance = maintenanceTypes && to !== undefined ? { maintenanceTypes, to } : undefined;
      return world.maintenance ?? {};
    },
    /** Puts events into the economic calendar, or in place of all there are. */
    calendar: (change: v.InferInput<typeof listChange>) => calendarOf(world).change(checked(listChange, change)),
    news: (change: v.InferInput<typeof listChange>) => newsOf(world).change(checked(listChange, change)),
    /** Puts messages into the customer's inbox, before those that are there or in their place; tells all of them. */
    inbox: (change?: v.InferInput<typeof inboxChange>) => {
      if (change) inboxOf(world).change(checked(inboxChange, change));
      return inboxOf(world).list();
    },
    /** What arrived, the oldest first; "*" in the path stands for any text. */
    calls: (path?: string) => world.calls.list(path),
    books: (accountId?: string) => leversOf(world).books(accountId),
    ...fundingControl(world),
    ...hubControl(world),
  };
}

export type Control = ReturnType<typeof createControl>;

export async function controlRoutes(app: FastifyInstance, { control }: { control: Control }) {
  for (const type of ['application/x-www-form-urlencoded', '*']) {
    app.removeContentTypeParser(type);
    app.addContentTypeParser(type, { parseAs: 'string' }, async (_request: unknown, body: string) => {
      if (body) throw new Refusal('Send JSON, with the header "content-type: application/json".');
    });
  }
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
    ['GET', 'calls', (_body, query) => control.calls(checked(callsQuery, query).path)],
    ['GET', 'books', (_body, query) => control.books(checked(booksQuery, query).account)],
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
      handler: async (request) => run(request.body as never, request.query),
    });
  }
  for (const url of ['/', '/*'])
    app.all(url, async () => {
      const known = routes.map(([method, path]) => `${method} ${path}`).join(', ');
      throw new Refusal(`There is no such call, only ${known}.`);
    });
}
