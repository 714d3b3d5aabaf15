import { createContext, type ReactNode, useContext, useState } from 'react';
import { useAsync } from '~/page-kit';
import { CacheKey } from '../api/CacheProvider';
import { useAjax } from '../api/useAjax';
import { type FundingUser } from './FundingUser';
import { useLoadErrorRedirect } from './useLoadErrorRedirect';

/** Null while the user is loading. An empty object if loading has failed. */
export const UserContext = createContext<Partial<FundingUser> | null>(null);

export const useCurrentUser = () => useContext(UserContext);

export function useUser() {
  const { get } = useAjax();
  return { getUserInfo: () => get<FundingUser>('/api/v1/user', { cacheKey: CacheKey.USER }) };
}

export function useZelmoUser() {
  const { get } = useAjax();
  // Skips the cache, because it may contain the response of `getUserInfo`, which has the same key.
  return {
    getZelmoUserInfo: () => get<FundingUser>('/api/zelmo/user', { cacheKey: CacheKey.USER, refreshCache: true }),
  };
}

type Props = {
  children?: ReactNode;
  /** Whether to load the user from the Polish division's endpoint. */
  isFromZelmo?: boolean;
  /** If omitted, errors open the error page. */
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
