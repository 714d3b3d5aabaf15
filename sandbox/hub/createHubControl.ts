import * as v from 'valibot';
import { validateInput } from '../world/validateInput';
import { mergeDeep } from '../funding/overlay';
import type { World } from '../world/world';
import { getHubClients } from './hubClients';
import { getHubOverrides } from './hubCustomer';
import { getStatementTasks } from './statements/statements';
import { getFunnel } from './funnel';

const fields = v.record(v.string(), v.unknown());
const responseOverridesSchema = v.strictObject({
  user: v.optional(fields),
  config: v.optional(fields),
  experiments: v.optional(fields),
  messages: v.optional(fields),
  canOnboardCrypto: v.optional(v.boolean()),
});

/** What /control moves and shows of the hub. */
export const createHubControl = (world: World) => ({
  /** Lays fields over the hub's answers until the scene ends. */
  hub: (change: v.InferInput<typeof responseOverridesSchema>) => {
    const { canOnboardCrypto, ...overrides } = validateInput(responseOverridesSchema, change);
    if (canOnboardCrypto !== undefined) world.user.canOnboardCrypto = canOnboardCrypto;
    const overlay = getHubOverrides(world);
    return Object.assign(overlay, mergeDeep(overlay, overrides));
  },
  /** Lets so many of the next statements fail. */
  statements: (change: { failNext: number }) => {
    const { failNext } = validateInput(
      v.strictObject({ failNext: v.pipe(v.number(), v.integer(), v.minValue(0)) }),
      change,
    );
    getStatementTasks(world).failNext = failNext;
    return { failNext };
  },
  /** How far the customer has come with his applications; with fields it sets them. */
  funnel: (change?: Parameters<ReturnType<typeof getFunnel>['set']>[0]) => getFunnel(world).set(change ?? {}),
  /** Whom the back office can choose, the customer first. */
  clients: () => getHubClients(world).map(({ books: _books, legacy: _legacy, ...client }) => client),
});
