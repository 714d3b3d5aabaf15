import { useAuth } from '~/app-shell/auth';
import { withoutNulls } from '~/platform/withoutNulls';
import { useModuleConfig } from './ModuleConfig';
import { type EngineCall, read } from './requests';

type Call = Pick<EngineCall, 'name' | 'path' | 'ids' | 'query' | 'signal'>;

/** The trading engine as the signed-in user reaches it. */
export function useEngine() {
  const { marlUrl } = useModuleConfig();
  const { getAccessToken } = useAuth();
  return {
    marlUrl,
    /** Stands in the keys of the cache, where a function tells no two entries apart. */
    getAccessToken,
    ask: async <Answer>(call: Call) => withoutNulls(await read<Answer>({ ...call, base: marlUrl, getAccessToken })),
  };
}
