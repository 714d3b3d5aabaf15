import { useLocale } from '~/design-system';
import { getLanguageKey, getLocale, useHostType } from '~/page-kit';
import { useAppEnv } from '../bootstrap/HalvixProvider';
import { getMessages } from '../locales/LOCALES';
import { useSettings } from '../settings/SettingsProvider';
import { type AjaxClient, AjaxHandler } from './AjaxHandler';
import { useClientCache } from './CacheProvider';
import { FeadminAjaxHandler } from './FeadminAjaxHandler';
import { useFundingApi } from './FundingApiContext';
import { translateBackendErrorResponse } from './translateBackendErrorResponse';

/** Returns the client for the funding back end, with the user's session and language. */
export function useAjax(): AjaxClient {
  const { isFeAdmin, logout, isAuth0Enabled, ...api } = useFundingApi();
  const { api: service, paths } = useSettings();
  const { appEnv } = useAppEnv();
  const language = useRequestLanguage();
  const cache = useClientCache();
  if (isFeAdmin) return FeadminAjaxHandler(appEnv);
  return AjaxHandler({
    ...api,
    logout: () => logout({ logoutParams: { returnTo: paths.returnToPath } }),
    formatAuthorization: (token) => `${isAuth0Enabled ? 'Bearer' : 'Token'} ${token}`,
    baseUrl: service.url,
    appEnv,
    language,
    translate: (body) => translateBackendErrorResponse(body, getMessages(getLanguageKey(language))),
    cache,
  });
}

/** Returns the app's language in the native app and its web views, otherwise the language from the cookie. */
function useRequestLanguage() {
  const { locale } = useLocale();
  const hostType = useHostType();
  return hostType === 'phone' || hostType === 'webView' ? locale : getLocale();
}
