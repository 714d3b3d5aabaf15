import { useAuth } from '~/app-shell/auth';
import { useHostType, useOperatingSystem } from '~/page-kit';
import { useAppEnv } from '../bootstrap/HalvixProvider';
import { useSettings } from '../settings/SettingsProvider';
import { type AjaxClient, AjaxHandler } from './AjaxHandler';
import { useClientCache } from './CacheProvider';
import { FeadminAjaxHandler } from './FeadminAjaxHandler';
import { useHubApi } from './HubApiProvider';

/** Returns the client for the hub API, or for the statements API if `statements` is true. */
export function useAjax(statements = false): AjaxClient {
  const { getAccessToken, logout } = useAuth();
  const { appEnv } = useAppEnv();
  const { hubApi, statementsApi } = useSettings();
  const hubApiOptions = useHubApi();
  const source = useOperatingSystem();
  // On phones, the host manages the login and handles rejected tokens.
  const ownsLogin = useHostType() !== 'phone';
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
