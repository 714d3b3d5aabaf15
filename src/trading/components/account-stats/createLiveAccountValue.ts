import { type AccountSummary } from '../../data/account/AccountSummary';
import { accountUpdateStore$ } from '../../data/account/accountUpdateStore';
import { type LiveValue } from '../../screen-kit/live/LiveValue';

/** One of the account's live figures, for a part that shows it. */
export const createLiveAccountValue = <Value>(read: (account: AccountSummary) => Value): LiveValue<Value> => ({
  get: () => read(accountUpdateStore$.getState().account),
  subscribe: accountUpdateStore$.subscribe,
});
