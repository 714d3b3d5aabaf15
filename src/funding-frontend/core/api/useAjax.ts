import { useLocale } from '~/design-system';
import { getLocale, keyOfLocale, usePlace } from '~/page-kit';
import { useAppEnv } from '../bootstrap/HalvixProvider';
import { getMessages } from '../locales/LOCALES';
import { useSettings } from '../settings/SettingsProvider';
import { type Ajax, AjaxHandler } from './AjaxHandler';
import { useClientCache } from './CacheProvider';
import { FeadminAjaxHandler } from './FeadminAjaxHandler';
import { useFundingApi } from './FundingApiContext';
import { translateBackendErrorResponse } from './translateBackendErrorResponse';

/** The funding back end, called in the name of the user and in the user's language. */
export function useAjax(): Ajax {
  const { isFeAdmin, logout, isAuth0Enabled, ...api } = useFundingApi();
  const { api: service, paths } = useSettings();
  const { appEnv } = useAppEnv();
  const language = useLanguage();
  const cache = useClientCache();
  if (isFeAdmin) return FeadminAjaxHandler(appEnv);
  return AjaxHandler({
    ...api,
    logout: () => logout({ logoutParams: { returnTo: paths.returnToPath } }),
    formatAuthorization: (token) => `${isAuth0Enabled ? 'Bearer' : 'Token'} ${token}`,
    baseUrl: service.url,
    appEnv,
    language,
    translate: (body) => translateBackendErrorResponse(body, getMessages(keyOfLocale(language))),
    cache,
  });
}

/** The app tells its language to its own screens; a page of the browser keeps it in a cookie. */
function useLanguage() {
  const { locale } = useLocale();
  const place = usePlace();
  return place === 'phone' || place === 'webView' ? locale : getLocale();
}
