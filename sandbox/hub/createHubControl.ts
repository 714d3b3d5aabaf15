import * as v from 'valibot';
import { validateInput } from '../world/validateInput';
import { mergeDeep } from '../funding/fundingOverrides';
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

export const createHubControl = (world: World) => ({
  /** Overrides response fields until the scene ends. */
  hub: (change: v.InferInput<typeof responseOverridesSchema>) => {
    const { canOnboardCrypto, ...overrides } = validateInput(responseOverridesSchema, change);
    if (canOnboardCrypto !== undefined) world.user.canOnboardCrypto = canOnboardCrypto;
    const overlay = getHubOverrides(world);
    return Object.assign(overlay, mergeDeep(overlay, overrides));
  },
  /** Makes the creation of the next `failNext` account statements fail. */
  statements: (change: { failNext: number }) => {
    const { failNext } = validateInput(
      v.strictObject({ failNext: v.pipe(v.number(), v.integer(), v.minValue(0)) }),
      change,
    );
    getStatementTasks(world).failNext = failNext;
    return { failNext };
  },
  /** Returns the status of the customer's applications, after setting the given fields. */
  funnel: (change?: Parameters<ReturnType<typeof getFunnel>['set']>[0]) => getFunnel(world).set(change ?? {}),
  /** Returns the clients available in the back office, starting with the customer. */
  clients: () => getHubClients(world).map(({ books: _books, legacy: _legacy, ...client }) => client),
});
