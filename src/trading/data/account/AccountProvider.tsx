import { createContext, type ReactNode, useContext } from 'react';
import { Fund, type SelectedAccount } from '~/app-shell/trading-config';
import { type SelectedUserAccount } from './UserAccount';
import { useUserExtendedQuery } from './useUserExtendedQuery';

/** `account` is empty until the user record has loaded, and stays empty if the record doesn't contain the account. */
export const AccountContext = createContext<{ account?: Partial<SelectedUserAccount> }>({});

type Props = { account: Pick<SelectedAccount, 'id' | 'server' | 'fund' | 'type'>; children?: ReactNode };

export function AccountProvider({ account: { id, server, fund, type }, children }: Props) {
  const { data: user } = useUserExtendedQuery();
  const userAccount = user?.accounts.find(
    (account) => account.id === id && account.server === server && account.fund === fund,
  );
  return <AccountContext value={{ account: userAccount ? { ...userAccount, type } : {} }}>{children}</AccountContext>;
}

/** Returns the selected account. Its fields are undefined until it is found in the user record. */
export function useAccount(): Partial<SelectedUserAccount> & { isLiveAccount: boolean } {
  const { account } = useContext(AccountContext);
  return { ...account, isLiveAccount: account?.fund === Fund.LIVE };
}
