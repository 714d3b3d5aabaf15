import { flows } from './flows';
import { sees } from './habits';
import { type Wish } from './weather';

export const locked = /We could not confirm this transaction/;
const unknown = /We could not confirm this transaction|check your transaction status/;

/** What the screen says of a wish, once it says something. */
export function wordOf(wish: Wish): 'done' | 'unknown' | undefined {
  if (flows[wish.flow].isDone(wish)) return 'done';
  return sees(unknown) ? 'unknown' : undefined;
}
