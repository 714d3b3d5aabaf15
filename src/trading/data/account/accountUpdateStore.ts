import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { type AccountSummary } from './AccountSummary';

export const INITIAL_ACCOUNT_STATE: AccountSummary = {};

type AccountUpdateState = {
  /** The selected account's live figures. */
  account: AccountSummary;
  /** Closes the account's stream while false. */
  subscribe?: boolean;
};

export const accountUpdateStore$ = createStore<AccountUpdateState>(() => ({ account: INITIAL_ACCOUNT_STATE }));

/** One live figure: `useLiveAccountValue((account) => account.margin?.marginUsed)`. */
export const useLiveAccountValue = <Value>(read: (account: AccountSummary) => Value): Value =>
  useStore(accountUpdateStore$, ({ account }) => read(account));

export const useAccountBalance = (fallback?: number): number | undefined =>
  useLiveAccountValue(({ balance }) => balance) ?? fallback;
