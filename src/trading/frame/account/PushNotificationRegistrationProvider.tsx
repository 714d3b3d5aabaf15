import { createContext, type ReactNode, useState } from 'react';
import { type TradingAccountType } from '~/app-shell/trading-config';
import { type UserAccount } from '../../data/account/UserAccount';

export type PushNotificationAccount = Pick<UserAccount, 'id' | 'fund'> & { type?: TradingAccountType };
type RegisteredAccounts = readonly [
  accounts: ReadonlyMap<string, PushNotificationAccount>,
  replace: (accounts: PushNotificationAccount[]) => void,
];

/** The accounts whose notices the host was asked to register, by id. */
export const RegisteredAccountsContext = createContext<RegisteredAccounts>([new Map(), () => undefined]);

/** One map for all callers, changed in place: two that ask in the same moment must not both send. */
function createRegisteredAccounts(): RegisteredAccounts {
  const accounts = new Map<string, PushNotificationAccount>();
  return [
    accounts,
    (newAccounts) => {
      accounts.clear();
      for (const account of newAccounts) accounts.set(account.id, account);
    },
  ];
}

export function PushNotificationRegistrationProvider({ children }: { children?: ReactNode }) {
  const [registered] = useState(createRegisteredAccounts);
  return <RegisteredAccountsContext value={registered}>{children}</RegisteredAccountsContext>;
}
