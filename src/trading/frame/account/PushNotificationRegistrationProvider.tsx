import { createContext, type ReactNode, useState } from 'react';
import { type TradingAccountType } from '~/app-shell/trading-config';
import { type UserAccount } from '../../data/account/UserAccount';

export type PushNotificationAccount = Pick<UserAccount, 'id' | 'fund'> & { type?: TradingAccountType };
type RegisteredAccounts = readonly [
  accounts: ReadonlyMap<string, PushNotificationAccount>,
  replace: (accounts: PushNotificationAccount[]) => void,
];

/** Accounts that the host was asked to register for push notifications, by ID. */
export const RegisteredAccountsContext = createContext<RegisteredAccounts>([new Map(), () => undefined]);

/**
 * The map is mutated instead of replaced. Otherwise, two components that register accounts at the same time would both
 * send a request.
 */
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
