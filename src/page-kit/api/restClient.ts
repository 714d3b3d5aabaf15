import { withTimeout } from '~/platform/clock';
import { HttpError, type HttpRequest, request } from '~/platform/http';

export type HttpMethod = NonNullable<HttpRequest['method']>;
export type RequestHeaders = NonNullable<HttpRequest['headers']>;

/** Timeout for writes, in milliseconds. Longer than for reads, because writes may move money. */
const WRITE_TIMEOUT_MS = 30_000;
/**
 * How long a write waits for its access token, in milliseconds. A phone may sleep while it waits, and must
 * not send a payment when it wakes up.
 */
const TOKEN_TIMEOUT_MS = 10_000;
const REQUEST_TIMEOUT = 408;

/**
 * Thrown if a back end responds with an error status, or if a write isn't sent because there is no access token. Other
 * failures throw an error without a status.
 */
export class RequestError<Body = unknown> extends Error {
  override name = 'RequestError';
  readonly status: number;
  readonly data: Body;
  /** Delay requested by a busy back end, in milliseconds. */
  retryAfterMs?: number;
  /** Path as passed by the caller. */
  'endpoint-path'?: string;

  constructor(status: number, data: Body, message = `The back end responded with status ${status}`) {
    super(message);
    this.status = status;
    this.data = data;
  }
}

export type RestClientCache = {
  find: (key: string) => unknown;
  /** Called when a read is sent. The returned function is called with the response. */
  onReadStart: (key: string) => (response: unknown) => void;
  remove: (keys: readonly string[]) => void;
};

type RestClientOptions = {
  baseUrl: string;
  /** Returns the headers for a request. If it rejects, the request isn't sent. */
  getHeaders: (method: HttpMethod) => Promise<RequestHeaders>;
  cache?: RestClientCache;
  /**
   * Returns whether an error response has been handled, for example by signing the user out. If so, a read returns
   * undefined.
   */
  handleError?: (requestError: RequestError, method: HttpMethod) => boolean;
  /** Transforms the body of an error response. */
  translateErrorBody?: (body: unknown) => unknown;
  /** Whether writes may succeed without a response body. */
  allowEmptyResponses?: boolean;
};

type RequestOptions = Omit<HttpRequest, 'method'> & {
  /** Whether to send the request without any headers, including the access token. */
  unauthenticated?: boolean;
};
export type ReadOptions = Pick<RequestOptions, 'unauthenticated' | 'headers' | 'responseType'> & {
  cacheKey?: string | null;
  /** Whether to send the request even if its response is cached. */
  refreshCache?: boolean;
};
export type WriteOptions = Pick<RequestOptions, 'headers' | 'responseType'> & {
  keysToRefresh?: readonly string[] | null;
};
export type RestResponse<Data> = { status: number; data: Data };

const isAbsoluteUrl = (path: string) => /^([a-z]+:)?\/\//i.test(path);

export const joinUrl = (baseUrl: string, path: string) =>
  isAbsoluteUrl(path) ? path : baseUrl + (path.startsWith('/') ? '' : '/') + path;

/**
 * Creates a REST client. The clients for the funding and hub back ends are based on it. Reads may be answered from the
 * cache. Writes are sent only once, and remove outdated responses from the cache even if they fail.
 */
export function createRestClient({
  baseUrl,
  getHeaders,
  cache,
  handleError,
  translateErrorBody,
  allowEmptyResponses,
}: RestClientOptions) {
  /** Returns the headers for a write. If this fails, the write isn't sent, so it counts as refused. */
  const getHeadersInTime = (method: HttpMethod) =>
    withTimeout(TOKEN_TIMEOUT_MS, getHeaders(method)).catch((error: unknown) => {
      throw error instanceof RequestError
        ? error
        : new RequestError(REQUEST_TIMEOUT, undefined, 'The access token was not available in time');
    });

  /** Returns undefined for a read whose error has been handled. */
  async function send<Data>(
    method: HttpMethod,
    path: string,
    call: RequestOptions,
  ): Promise<RestResponse<Data> | undefined> {
    const { unauthenticated, headers, ...rest } = call;
    try {
      const baseHeaders = unauthenticated
        ? undefined
        : await (method === 'GET' ? getHeaders(method) : getHeadersInTime(method));
      const authorized = baseHeaders && { ...baseHeaders, ...headers };
      const options = { ...rest, method, headers: authorized };
      const { status, data } = await request<Data>(joinUrl(baseUrl, path), options);
      if (data === undefined && !(allowEmptyResponses && method !== 'GET'))
        throw new HttpError('ERR_UNREADABLE', `${method} received an empty response`);
      return { status, data };
    } catch (error) {
      const requestError = toRequestError(error);
      if (requestError && handleError?.(requestError, method) && method === 'GET') return undefined;
      const isRead = method === 'GET' || method === 'DELETE';
      throw requestError && !isRead
        ? requestError
        : Object.assign(requestError ?? toErrorWithoutResponse(error), { 'endpoint-path': path });
    }
  }

  function toRequestError(error: unknown) {
    if (!(error instanceof HttpError) || error.code !== 'ERR_STATUS' || !error.response) return undefined;
    const { status, data } = error.response;
    const { retryAfterMs } = error;
    return Object.assign(new RequestError(status, translateErrorBody ? translateErrorBody(data) : data), {
      retryAfterMs,
    });
  }

  async function read<Data>(path: string, options: ReadOptions = {}): Promise<Data | undefined> {
    const { cacheKey, refreshCache = false, ...call } = options;
    const cachedValue = cacheKey && !refreshCache && cache?.find(cacheKey);
    if (cachedValue) return cachedValue as Data;

    const storeInCache = cacheKey ? cache?.onReadStart(cacheKey) : undefined;
    const response = await send<Data>('GET', path, call);
    if (response) storeInCache?.(response.data);
    return response?.data;
  }

  async function write<Data>(
    method: Exclude<HttpMethod, 'GET'>,
    path: string,
    body?: unknown,
    { keysToRefresh, ...call }: WriteOptions = {},
  ): Promise<RestResponse<Data>> {
    try {
      return (await send<Data>(method, path, { ...call, body, timeoutMs: WRITE_TIMEOUT_MS }))!;
    } finally {
      if (keysToRefresh) cache?.remove(keysToRefresh);
    }
  }

  return { read, write };
}

/**
 * Removes the response from the error. An unreadable response has a successful status, which must not be mistaken for
 * success.
 */
function toErrorWithoutResponse(error: unknown) {
  if (error instanceof HttpError) return new HttpError(error.code, error.message);
  return error instanceof Error ? error : new Error(String(error));
}
