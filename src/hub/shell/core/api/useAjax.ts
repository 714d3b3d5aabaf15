import { useAuth } from '~/app-shell/auth';
import { usePlace, useSystemName } from '~/page-kit';
import { useAppEnv } from '../bootstrap/HalvixProvider';
import { useSettings } from '../settings/SettingsProvider';
import { type Ajax, AjaxHandler } from './AjaxHandler';
import { useClientCache } from './CacheProvider';
import { FeadminAjaxHandler } from './FeadminAjaxHandler';
import { useHubApi } from './HubApiProvider';

/** The hub's back end, or that of the statements, called in the customer's name. */
export function useAjax(statements = false): Ajax {
  const { getAccessToken, logout } = useAuth();
  const { appEnv } = useAppEnv();
  const { hubApi, statementsApi } = useSettings();
  const hubApiOptions = useHubApi();
  const source = useSystemName();
  // The phone's host owns the login and hears of a refused token by itself.
  const ownsLogin = usePlace() !== 'phone';
  const cache = useClientCache();
  if (hubApiOptions?.isFeAdmin) return FeadminAjaxHandler(hubApiOptions);
  return AjaxHandler({
    baseUrl: (statements ? statementsApi : hubApi).host,
    env: appEnv,
    source,
    getAccessToken,
    logout: ownsLogin ? logout : undefined,
    cache,
  });
}
