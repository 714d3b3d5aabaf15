import { createRestClient, type ReadOptions, RequestError, type RestClientCache, type RestResponse } from '~/page-kit';
import { crashReporting } from '~/platform/crashReporting';
import { type FundingAppEnv } from '../bootstrap/HalvixProvider';
import { APP_ENV_HEADER } from '../settings/constants';
import { type CacheKey } from './CacheProvider';
import { type FundingApi, FundingSource } from './FundingApiContext';
import { generateRequestId } from './requestIds';

export type ErrorResponseBody = {
  code?: number | string;
  message?: string;
  message_params?: Record<string, string | number>;
  errors?: Record<string, unknown>;
};
export type FundingRequestError = RequestError<ErrorResponseBody | undefined>;

/** Phrases that identify the reason in the message of a 403 response. */
export const UserForbiddenReason = {
  USER_LOCKED: 'User is LOCKED.',
  USER_EMAIL_NOT_VALIDATED: 'Email is not validated',
  USER_AGREEMENTS_OUTDATED: 'User agreements outdated.',
} as const;

type GetOptions = Pick<ReadOptions, 'refreshCache' | 'unauthenticated'> & { cacheKey?: CacheKey | null };
type Refresh = { keysToRefresh?: readonly CacheKey[] | null };
type WriteRequest = <Data>(path: string, body?: unknown, options?: Refresh) => Promise<Data>;

/**
 * Client for the funding back end. Reads resolve to undefined if their response causes a logout or redirect. Failed
 * writes reject.
 */
export type AjaxClient = {
  get: <Data>(path: string, options?: GetOptions) => Promise<Data | undefined>;
  post: WriteRequest;
  put: WriteRequest;
  patch: WriteRequest;
  /** Resolves to the HTTP status. */
  del: (path: string, options?: Refresh) => Promise<number>;
  /** Like `post`, but also resolves to the HTTP status. */
  postForStatus: <Data>(path: string, body?: unknown, options?: Refresh) => Promise<RestResponse<Data>>;
};

type Options = Omit<FundingApi, 'logout' | 'isAuth0Enabled' | 'isFeAdmin'> & {
  logout: () => unknown;
  formatAuthorization: (token: string) => string;
  baseUrl: string;
  appEnv: FundingAppEnv;
  /** Language tag, such as "en". */
  language: string;
  translate: (body: unknown) => unknown;
  cache?: RestClientCache;
};

/**
 * Prevents repeated logouts when several requests are rejected at once. Reset when an access token is available again.
 */
let isLoggingOut = false;

export function AjaxHandler({
  source,
  getToken,
  formatAuthorization,
  baseUrl,
  cache,
  ...options
}: Options): AjaxClient {
  function endSession() {
    // A late response for a closed flow must not log out a user who has signed in since then.
    if (isLoggingOut || options.isMounted?.() === false) return;
    isLoggingOut = true;
    crashReporting.captureMessage('Auth0: Unauthorized error occured', 'error');
    options.logout();
  }

  function isHandled({ status, data }: RequestError, method: string) {
    if (status === 401) {
      // In the portal, a 401 logs the user out only after a DELETE request. After other requests, the page shows the
      // error and lets the user retry.
      if (source.toLowerCase() === FundingSource.HUB && method !== 'DELETE') return false;
      endSession();
      return true;
    }
    const reason = (data as ErrorResponseBody | null | undefined)?.message;
    if (status !== 403 || typeof reason !== 'string') return false;
    if (reason.includes(UserForbiddenReason.USER_EMAIL_NOT_VALIDATED)) options.redirectToVerifyEmailPage();
    else if (reason.includes(UserForbiddenReason.USER_AGREEMENTS_OUTDATED)) options.redirectToAgreementsPage();
    else return false;
    return true;
  }

  const { read, write } = createRestClient({
    baseUrl,
    cache,
    handleError: isHandled,
    translateErrorBody: options.translate,
    async getHeaders(method) {
      const token = await getToken();
      if (!token) {
        endSession();
        throw new RequestError(401, undefined, 'There is no access token');
      }
      isLoggingOut = false;
      return {
        source: method === 'DELETE' ? undefined : source,
        authorization: formatAuthorization(token),
        'Accept-Language': options.language,
        client_request_id: generateRequestId(),
        [APP_ENV_HEADER]: options.appEnv,
      };
    },
  });

  const createWriteRequest =
    (method: 'POST' | 'PUT' | 'PATCH'): WriteRequest =>
    async <Data>(path: string, body: unknown = {}, refresh?: Refresh) =>
      (await write<Data>(method, path, body, refresh)).data;

  return {
    get: read,
    post: createWriteRequest('POST'),
    put: createWriteRequest('PUT'),
    patch: createWriteRequest('PATCH'),
    // The response is read as text, because its body is unused and may not be valid JSON.
    del: async (path, refresh) => (await write('DELETE', path, undefined, { ...refresh, responseType: 'text' })).status,
    postForStatus: (path, body = {}, refresh) => write('POST', path, body, refresh),
  };
}
