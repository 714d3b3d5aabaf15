import * as v from 'valibot';
import { checked } from '../world/checked';
import { layOver } from '../funding/overlay';
import type { World } from '../world/world';
import { clientsOf } from './clients';
import { hubOverlayOf } from './customer';
import { statementTasksOf } from './statements/statements';
import { funnelOf } from './funnel';

const fields = v.record(v.string(), v.unknown());
const answers = v.strictObject({
  user: v.optional(fields),
  config: v.optional(fields),
  experiments: v.optional(fields),
  messages: v.optional(fields),
  canOnboardCrypto: v.optional(v.boolean()),
});

/** What /control moves and shows of the hub. */
export const hubControl = (world: World) => ({
  /** Lays fields over the hub's answers until the scene ends. */
  hub: (change: v.InferInput<typeof answers>) => {
    const { canOnboardCrypto, ...over } = checked(answers, change);
    if (canOnboardCrypto !== undefined) world.user.canOnboardCrypto = canOnboardCrypto;
    const overlay = hubOverlayOf(world);
    return Object.assign(overlay, layOver(overlay, over));
  },
  /** Lets so many of the next statements fail. */
  statements: (change: { failNext: number }) => {
    const { failNext } = checked(v.strictObject({ failNext: v.pipe(v.number(), v.integer(), v.minValue(0)) }), change);
    statementTasksOf(world).failNext = failNext;
    return { failNext };
  },
  /** How far the customer has come with his applications; with fields it sets them. */
  funnel: (change?: Parameters<ReturnType<typeof funnelOf>['set']>[0]) => funnelOf(world).set(change ?? {}),
  /** Whom the back office can choose, the customer first. */
  clients: () => clientsOf(world).map(({ books: _books, legacy: _legacy, ...client }) => client),
});
