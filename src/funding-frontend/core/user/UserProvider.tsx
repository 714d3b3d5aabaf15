import { createContext, type ReactNode, useContext, useState } from 'react';
import { useAsync } from '~/page-kit';
import { CacheKey } from '../api/CacheProvider';
import { useAjax } from '../api/useAjax';
import { type FundingUser } from './FundingUser';
import { useLoadErrorRedirect } from './useLoadErrorRedirect';

/** Nothing while the user is on the way, an empty record when the load has failed. */
export const UserContext = createContext<Partial<FundingUser> | null>(null);

export const useCurrentUser = () => useContext(UserContext);

export function useUser() {
  const { get } = useAjax();
  return { getUserInfo: () => get<FundingUser>('/api/v1/user', { cacheKey: CacheKey.USER }) };
}

export function useZelmoUser() {
  const { get } = useAjax();
  // The portal has kept the other answer under this key.
  return {
    getZelmoUserInfo: () => get<FundingUser>('/api/zelmo/user', { cacheKey: CacheKey.USER, refreshCache: true }),
  };
}

type Props = {
  children?: ReactNode;
  /** Loads the user of the brokerage division. */
  isFromZelmo?: boolean;
  /** Without it, a failure leads to the error page. */
  onError?: (error: unknown) => void;
};

export function UserProvider({ children, isFromZelmo = false, onError }: Props) {
  const { getUserInfo } = useUser();
  const { getZelmoUserInfo } = useZelmoUser();
  const showFailure = useLoadErrorRedirect('user fetch failed');
  const [user, setUser] = useState<Partial<FundingUser> | null>(null);
  useAsync(
    isFromZelmo ? getZelmoUserInfo : getUserInfo,
    (response) => setUser(response ?? {}),
    (error) => {
      setUser({});
      (onError ?? showFailure)(error);
    },
    [],
  );
  return <UserContext value={user}>{children}</UserContext>;
}
