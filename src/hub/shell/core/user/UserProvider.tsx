import { createContext, type ReactNode, useContext } from 'react';
import { useLogger } from '../logging/useLogger';
import { type LoadState, useLoadWhenSignedIn } from '../useLoadWhenSignedIn';
import { mapToExperimentsConfig } from './experiments';
import { type HubUser } from './HubUser';
import { useExperimentsConfig } from './useExperimentsConfig';
import { useUser } from './useUser';

export type UserWithRefresh = HubUser & {
  /** Reloads the user, and keeps the current data until the response arrives. */
  refresh: () => void;
};

/** Undefined while loading, and null if the request failed. */
export const UserContext = createContext<UserWithRefresh | null | undefined>(undefined);

export const useUserContext = () => useContext(UserContext);

/**
 * Returns whether to offer crypto trading to the user. Returns false for users with a retirement account, and until the
 * user has loaded.
 */
export function useCanTradeCrypto() {
  const user = useUserContext();
  return !!user && !user.is_ira;
}

const UserLoadStateContext = createContext<LoadState>({ hasFailed: false, reload: () => undefined });

/** Returns whether the user failed to load, and a function to retry. */
export const useUserLoadState = () => useContext(UserLoadStateContext);

export function UserProvider({ children }: { children?: ReactNode }) {
  const { getUser } = useUser();
  const { getConfig } = useExperimentsConfig();
  const { logError } = useLogger();

  async function loadUser(): Promise<HubUser | undefined> {
    const user = await getUser();
    if (!user) return undefined;
    const flags = mapToExperimentsConfig(await getConfig(), user);
    return { ...user, user_status: { ...user.user_status, ...flags } };
  }

  const { data, hasFailed, reload } = useLoadWhenSignedIn(loadUser, (error) =>
    logError('Error during loading user!', error),
  );
  return (
    <UserLoadStateContext value={{ hasFailed, reload }}>
      <UserContext value={hasFailed ? null : data && { ...data, refresh: reload }}>{children}</UserContext>
    </UserLoadStateContext>
  );
}
