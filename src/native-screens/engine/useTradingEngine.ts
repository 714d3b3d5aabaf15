import { useAuth } from '~/app-shell/auth';
import { removeNulls } from '~/platform/removeNulls';
import { useModuleConfig } from './HalvixModuleConfig';
import { fetchResource, type ResourceRequest } from './fetchResource';

type EngineRequest = Pick<ResourceRequest, 'name' | 'path' | 'ids' | 'query' | 'signal'>;

/** Returns functions for requests to the trading engine as the signed-in user. */
export function useTradingEngine() {
  const { marlUrl } = useModuleConfig();
  const { getAccessToken } = useAuth();
  return {
    marlUrl,
    /** Also part of the query keys, where functions don't distinguish any entries. */
    getAccessToken,
    fetchFromEngine: async <Data>(engineRequest: EngineRequest) =>
      removeNulls(await fetchResource<Data>({ ...engineRequest, base: marlUrl, getAccessToken })),
  };
}
