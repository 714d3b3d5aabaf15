import { useAuth } from '~/app-shell/auth';
import { removeNulls } from '~/platform/removeNulls';
import { useModuleConfig } from './HalvixModuleConfig';
import { fetchResource, type ResourceRequest } from './fetchResource';

type EngineRequest = Pick<ResourceRequest, 'name' | 'path' | 'ids' | 'query' | 'signal'>;

/** The trading engine as the signed-in user reaches it. */
export function useTradingEngine() {
  const { marlUrl } = useModuleConfig();
  const { getAccessToken } = useAuth();
  return {
    marlUrl,
    /** Stands in the keys of the cache, where a function tells no two entries apart. */
    getAccessToken,
    fetchFromEngine: async <Data>(engineRequest: EngineRequest) =>
      removeNulls(await fetchResource<Data>({ ...engineRequest, base: marlUrl, getAccessToken })),
  };
}
