import { type AccountSummary } from '../../data/account/AccountSummary';
import { accountUpdateStore$ } from '../../data/account/accountUpdateStore';
import { type LiveValue } from '../../screen-kit/live/LiveValue';

/** Creates a live value that updates with the selected account's data. */
export const createLiveAccountValue = <Value>(read: (account: AccountSummary) => Value): LiveValue<Value> => ({
  get: () => read(accountUpdateStore$.getState().account),
  subscribe: accountUpdateStore$.subscribe,
});
