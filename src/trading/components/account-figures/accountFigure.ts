import { type AccountSummary } from '../../data/account/AccountSummary';
import { accountUpdateStore$ } from '../../data/account/accountUpdateStore';
import { type Figure } from '../../screen-kit/live/Figure';

/** One of the account's live figures, for a part that shows it. */
export const accountFigure = <Value>(read: (account: AccountSummary) => Value): Figure<Value> => ({
  get: () => read(accountUpdateStore$.getState().account),
  subscribe: accountUpdateStore$.subscribe,
});
