import { createContext, type ReactNode, useContext } from 'react';
import { Fund, type SelectedAccount } from '~/app-shell/trading-config';
import { type SelectedUserAccount } from './UserAccount';
import { useUserExtendedQuery } from './useUserExtendedQuery';

/** Every field is missing until the user record holds the account. */
export const AccountContext = createContext<{ account?: Partial<SelectedUserAccount> }>({});

type Props = { account: Pick<SelectedAccount, 'id' | 'server' | 'fund' | 'type'>; children?: ReactNode };

/** Makes one of the user's accounts the one that everything below works on. */
export function AccountProvider({ account: { id, server, fund, type }, children }: Props) {
  const { data: user } = useUserExtendedQuery();
  const userAccount = user?.accounts.find(
    (account) => account.id === id && account.server === server && account.fund === fund,
  );
  return <AccountContext value={{ account: userAccount ? { ...userAccount, type } : {} }}>{children}</AccountContext>;
}

/** The account the app works on; an empty record while it isn't known. */
export function useAccount(): Partial<SelectedUserAccount> & { isLiveAccount: boolean } {
  const { account } = useContext(AccountContext);
  return { ...account, isLiveAccount: account?.fund === Fund.LIVE };
}
