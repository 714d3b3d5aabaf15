import { createRestClient, type ReadOptions, type RequestError, type RestClientCache } from '~/page-kit';
import { type HubAppEnv } from '../bootstrap/HalvixProvider';

export type RequestHeaders = Record<string, string | undefined>;
/** Error for a rejected request. `data` contains the response body. */
export type HubRequestError = RequestError;

export type GetOptions = {
  /** Returns the cached response unless it has expired, and caches new responses. */
  cache?: boolean;
  /** Bypasses the cached response. */
  refreshCache?: boolean;
  /** Sends the request without an access token or any other headers. */
  unauthenticated?: boolean;
};

type WriteRequest = <Data = unknown>(path: string, body?: unknown, headers?: RequestHeaders) => Promise<Data>;

/**
 * Client for the hub API. Reads resolve to undefined if a 401 response signs the user out. Writes resolve to undefined
 * if the response has no body.
 */
export type AjaxClient = {
  get: <Data>(path: string, options?: GetOptions, headers?: RequestHeaders) => Promise<Data | undefined>;
  post: WriteRequest;
  put: WriteRequest;
  patch: WriteRequest;
  remove: <Data = unknown>(path: string, headers?: RequestHeaders) => Promise<Data>;
  getBlob: (
    path: string,
    options?: Pick<GetOptions, 'unauthenticated'>,
    headers?: RequestHeaders,
  ) => Promise<Blob | undefined>;
};

type AjaxHandlerOptions = {
  baseUrl: string;
  env: HubAppEnv;
  /** Operating system, sent in the request headers. */
  source: string;
  getAccessToken: () => Promise<string | undefined>;
  /** Called on a 401 response. Omitted if the host manages the login. */
  logout?: () => unknown;
  cache?: RestClientCache;
};

export const toReadOptions = (path: string, { cache = false, ...rest }: GetOptions = {}): ReadOptions => ({
  ...rest,
  cacheKey: cache ? path : null,
});

export function AjaxHandler({ baseUrl, env, source, getAccessToken, logout, cache }: AjaxHandlerOptions): AjaxClient {
  const { read, write } = createRestClient({
    baseUrl,
    cache,
    allowEmptyResponses: true,
    handleError({ status }) {
      if (status !== 401 || !logout) return false;
      logout();
      return true;
    },
    async getHeaders() {
      return { authorization: `Bearer ${await getAccessToken()}`, env, source };
    },
  });

  const writeWith =
    (method: 'POST' | 'PUT' | 'PATCH'): WriteRequest =>
    async <Data>(path: string, body: unknown = {}, headers?: RequestHeaders) =>
      (await write<Data>(method, path, body, { headers })).data;

  return {
    get: (path, options, headers) => read(path, { ...toReadOptions(path, options), headers }),
    post: writeWith('POST'),
    put: writeWith('PUT'),
    patch: writeWith('PATCH'),
    remove: async <Data>(path: string, headers?: RequestHeaders) =>
      (await write<Data>('DELETE', path, undefined, { headers })).data,
    getBlob: (path, options, headers) =>
      read<Blob>(path, { ...options, responseType: 'blob', headers: { env: undefined, ...headers } }),
  };
}
