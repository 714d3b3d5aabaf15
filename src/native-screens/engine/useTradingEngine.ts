import { useAuth } from '~/app-shell/auth';
import { removeNulls } from '~/platform/removeNulls';
import { useModuleConfig } from './HalvixModuleConfig';
import { fetchResource, type ResourceRequest } from './fetchResource';

type EngineRequest = Pick<ResourceRequest, 'name' | 'path' | 'ids' | 'query' | 'signal'>;

/** Returns the engine's URL, and functions for sending requests as the signed-in user. */
export function useTradingEngine() {
  const { marlUrl } = useModuleConfig();
  const { getAccessToken } = useAuth();
  return {
    marlUrl,
    /**
     * Callers also include this function in their query keys. This has no effect, because functions aren't part of a
     * key's hash.
     */
    getAccessToken,
    fetchFromEngine: async <Data>(engineRequest: EngineRequest) =>
      removeNulls(await fetchResource<Data>({ ...engineRequest, base: marlUrl, getAccessToken })),
  };
}
