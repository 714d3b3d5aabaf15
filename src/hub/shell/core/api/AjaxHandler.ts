import { createRestClient, type ReadOptions, type RequestError, type RestClientCache } from '~/page-kit';
import { type HubAppEnv } from '../bootstrap/HalvixProvider';

export type RequestHeaders = Record<string, string | undefined>;
/** What a refused call rejects with: its `status`, and the answer's body as `data`. */
export type HubRequestError = RequestError;

export type GetOptions = {
  /** Takes the answer from the cache while it is fresh, and keeps a new one there. */
  cache?: boolean;
  /** Asks the back end even if the answer is known. */
  refreshCache?: boolean;
  /** Goes out without headers. */
  unauthenticated?: boolean;
};

type WriteRequest = <Data = unknown>(path: string, body?: unknown, headers?: RequestHeaders) => Promise<Data>;

/** The hub's back end. A read that ends in a logout gives nothing; a write without an answer's body gives nothing too. */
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
  /** The operating system's name. */
  source: string;
  getAccessToken: () => Promise<string | undefined>;
  /** Where the page itself owns the login, a call that isn't authorised ends it. */
  logout?: () => unknown;
  cache?: RestClientCache;
};

export const toReadOptions = (path: string, { cache = false, ...rest }: GetOptions = {}): ReadOptions => ({
  ...rest,
  cacheKey: cache ? path : null,
});

/** The client of the customer's own screens. */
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
