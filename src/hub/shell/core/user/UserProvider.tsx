import { createContext, type ReactNode, useContext } from 'react';
import { useLogger } from '../logging/useLogger';
import { type LoadState, useLoadWhenSignedIn } from '../useLoadWhenSignedIn';
import { mapToExperimentsConfig } from './experiments';
import { type HubUser } from './HubUser';
import { useExperimentsConfig } from './useExperimentsConfig';
import { useUser } from './useUser';

export type UserWithRefresh = HubUser & {
  /** Reads the customer again; until then the known record stays. */
  refresh: () => void;
};

/** Nothing while the customer is on the way, null when the load has failed. */
export const UserContext = createContext<UserWithRefresh | null | undefined>(undefined);

export const useUserContext = () => useContext(UserContext);

/** Whoever saves for retirement isn't offered coins, and until the customer's record is there that may be anybody. */
export function useCanTradeCrypto() {
  const user = useUserContext();
  return !!user && !user.is_ira;
}

const UserLoadStateContext = createContext<LoadState>({ hasFailed: false, reload: () => undefined });

/** For screens that can't do without the customer: whether the load has failed, and another try. */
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
