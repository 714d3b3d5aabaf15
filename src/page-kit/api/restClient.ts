import { withTimeout } from '~/platform/clock';
import { HttpError, type HttpRequest, request } from '~/platform/http';

export type HttpMethod = NonNullable<HttpRequest['method']>;
export type RequestHeaders = NonNullable<HttpRequest['headers']>;

/** Money may be on its way, so a write waits longer for its answer than a read. */
const WRITE_TIMEOUT_MS = 30_000;
/** A phone may sleep while it waits for a token, and a payment must not leave when it wakes. */
const TOKEN_TIMEOUT_MS = 10_000;
const REQUEST_TIMEOUT = 408;

/** A back end's answer with a failing status. Where none came, the platform's error has no status. */
export class RequestError<Body = unknown> extends Error {
  override name = 'RequestError';
  readonly status: number;
  readonly data: Body;
  /** How long a busy back end asks to be left alone. */
  retryAfterMs?: number;
  /** The path as the caller wrote it. */
  'endpoint-path'?: string;

  constructor(status: number, data: Body, message = `The back end answered with ${status}`) {
    super(message);
    this.status = status;
    this.data = data;
  }
}

/** Where the client keeps answers. */
export type RestClientCache = {
  find: (key: string) => unknown;
  /** Called when a read goes out; what it gives takes the answer. */
  onReadStart: (key: string) => (response: unknown) => void;
  remove: (keys: readonly string[]) => void;
};

type RestClientOptions = {
  baseUrl: string;
  /** The headers of a call that is about to go out. What it rejects with, the caller gets. */
  getHeaders: (method: HttpMethod) => Promise<RequestHeaders>;
  cache?: RestClientCache;
  /** Tells whether a refusal is dealt with, by a logout for instance: a read then gives nothing. */
  handleError?: (requestError: RequestError, method: HttpMethod) => boolean;
  /** What a refusal's body becomes before anybody sees it. */
  translateErrorBody?: (body: unknown) => unknown;
  /** Whether a write may succeed without a body. */
  allowEmptyResponses?: boolean;
};

type RequestOptions = Omit<HttpRequest, 'method'> & {
  /** Goes out without headers. */
  unauthenticated?: boolean;
};
export type ReadOptions = Pick<RequestOptions, 'unauthenticated' | 'headers' | 'responseType'> & {
  cacheKey?: string | null;
  /** Asks the back end even if the answer is known. */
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
 * The client under those of funding and hub. A read may be answered from the cache. A write is sent once, and whatever
 * becomes of it, the answers that it outdates are forgotten.
 */
export function createRestClient({
  baseUrl,
  getHeaders,
  cache,
  handleError,
  translateErrorBody,
  allowEmptyResponses,
}: RestClientOptions) {
  /** Without its headers a write isn't sent, which is as good as a refusal. */
  const getHeadersInTime = (method: HttpMethod) =>
    withTimeout(TOKEN_TIMEOUT_MS, getHeaders(method)).catch((error: unknown) => {
      throw error instanceof RequestError
        ? error
        : new RequestError(REQUEST_TIMEOUT, undefined, 'There was no access token in time');
    });

  /** Gives nothing for a read whose refusal is dealt with. */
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
        throw new HttpError('ERR_UNREADABLE', `${method} was answered with nothing`);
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

/** An answer that nobody can read has a good status, which must not be taken for a success. */
function toErrorWithoutResponse(error: unknown) {
  if (error instanceof HttpError) return new HttpError(error.code, error.message);
  return error instanceof Error ? error : new Error(String(error));
}
