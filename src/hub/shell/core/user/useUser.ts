import { useAjax } from '../api/useAjax';
import { type HubUser } from './HubUser';

/** Returns API calls for the user's own data. Responses aren't cached. */
export function useUser() {
  const { get, post, patch } = useAjax();
  return {
    getUser: () => get<HubUser>('v1/user'),
    patchUser: (changes: object) => patch<HubUser>('v1/user', changes),
    /** Records that the user has accepted the terms for crypto trading. */
    onboardCrypto: () => post('v1/user/onboardCrypto'),
    createCryptoAccount: () => post<{ paxosAccountStatus?: string } | undefined>('v1/user/crypto'),
  };
}
