import { createContext, type ReactNode, useState } from 'react';
import { type TradingAccountType } from '~/app-shell/trading-config';
import { type UserAccount } from '../../data/account/UserAccount';

export type ListedAccount = Pick<UserAccount, 'id' | 'fund'> & { type?: TradingAccountType };
type Registered = readonly [accounts: ReadonlyMap<string, ListedAccount>, replace: (accounts: ListedAccount[]) => void];

/** The accounts whose notices the host was asked to register, by id. */
export const RegisteredAccountsContext = createContext<Registered>([new Map(), () => undefined]);

/** One map for all callers, changed in place: two that ask in the same moment must not both send. */
function remember(): Registered {
  const accounts = new Map<string, ListedAccount>();
  return [
    accounts,
    (next) => {
      accounts.clear();
      for (const account of next) accounts.set(account.id, account);
    },
  ];
}

export function PushNotificationRegistrationProvider({ children }: { children?: ReactNode }) {
  const [registered] = useState(remember);
  return <RegisteredAccountsContext value={registered}>{children}</RegisteredAccountsContext>;
}
