import { useAjax } from '../api/useAjax';
import { type HubUser } from './HubUser';

/** The calls that concern the customer. None is cached. */
export function useUser() {
  const { get, post, patch } = useAjax();
  return {
    getUser: () => get<HubUser>('v1/user'),
    patchUser: (changes: object) => patch<HubUser>('v1/user', changes),
    /** The customer has accepted the terms of crypto trading. */
    onboardCrypto: () => post('v1/user/onboardCrypto'),
    createCryptoAccount: () => post<{ paxosAccountStatus?: string } | undefined>('v1/user/crypto'),
  };
}
