import { useAuth } from '~/app-shell/auth';
import { removeNulls } from '~/platform/removeNulls';
import { useModuleConfig } from './HalvixModuleConfig';
import { fetchResource, type ResourceRequest } from './fetchResource';

type EngineRequest = Pick<ResourceRequest, 'name' | 'path' | 'ids' | 'query' | 'signal'>;

/** Returns the engine's URL and functions for requests as the signed-in user. */
export function useTradingEngine() {
  const { marlUrl } = useModuleConfig();
  const { getAccessToken } = useAuth();
  return {
    marlUrl,
    /** Also part of the query keys, where it has no effect, because functions aren't included in a key's hash. */
    getAccessToken,
    fetchFromEngine: async <Data>(engineRequest: EngineRequest) =>
      removeNulls(await fetchResource<Data>({ ...engineRequest, base: marlUrl, getAccessToken })),
  };
}
