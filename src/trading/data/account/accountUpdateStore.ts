import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { type AccountSummary } from './AccountSummary';

export const INITIAL_ACCOUNT_STATE: AccountSummary = {};

type AccountUpdateState = {
  /** Live values of the selected account. */
  account: AccountSummary;
  /** If false, the account stream is closed. */
  subscribe?: boolean;
};

export const accountUpdateStore$ = createStore<AccountUpdateState>(() => ({ account: INITIAL_ACCOUNT_STATE }));

/** Returns a live value of the selected account, for example `useLiveAccountValue(({ balance }) => balance)`. */
export const useLiveAccountValue = <Value>(read: (account: AccountSummary) => Value): Value =>
  useStore(accountUpdateStore$, ({ account }) => read(account));

export const useAccountBalance = (fallback?: number): number | undefined =>
  useLiveAccountValue(({ balance }) => balance) ?? fallback;
