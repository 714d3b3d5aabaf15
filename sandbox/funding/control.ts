import * as v from 'valibot';
import { checked } from '../checked';
import type { World } from '../world';
import { userOf } from './customer';
import { ledgerOf } from './ledger';
import { layOver, overlayOf } from './overlay';

const fields = v.record(v.string(), v.unknown());
const answers = v.strictObject({
  user: v.optional(fields),
  config: v.optional(fields),
  experiments: v.optional(fields),
  messages: v.optional(fields),
  accounts: v.optional(v.record(v.string(), fields)),
});
const ending = v.strictObject({
  reference: v.string(),
  status: v.picklist(['completed', 'declined', 'canceled', 'returned']),
});

/** What /control moves and shows of funding. */
export const fundingControl = (world: World) => ({
  /** Lays fields over the answers until the scene ends; accounts are named by their `account_id`. */
  funding: (change: v.InferInput<typeof answers>) => {
    const overlay = overlayOf(world);
    return Object.assign(overlay, layOver(overlay, checked(answers, change)));
  },
  /** The ledger, the newest first. */
  transfers: () => ledgerOf(world).list(),
  /** Ends a transfer that is under way. */
  moveTransfer: (change: v.InferInput<typeof ending>) => {
    const { reference, status } = checked(ending, change);
    return ledgerOf(world).end(reference, status);
  },
  clients: () => [userOf(world)],
});
