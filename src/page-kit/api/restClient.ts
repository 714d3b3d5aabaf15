import { inTime } from '~/platform/clock';
import { HttpError, type HttpRequest, request } from '~/platform/http';

export type Method = NonNullable<HttpRequest['method']>;
export type Headers = NonNullable<HttpRequest['headers']>;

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
export type ClientCache = {
  find: (key: string) => unknown;
  /** Called when a read goes out; what it gives takes the answer. */
  expect: (key: string) => (answer: unknown) => void;
  remove: (keys: readonly string[]) => void;
};

type Options = {
  baseUrl: string;
  /** The headers of a call that is about to go out. What it rejects with, the caller gets. */
  getHeaders: (method: Method) => Promise<Headers>;
  cache?: ClientCache;
  /** Tells whether a refusal is dealt with, by a logout for instance: a read then gives nothing. */
  isHandled?: (refusal: RequestError, method: Method) => boolean;
  /** What a refusal's body becomes before anybody sees it. */
  translate?: (body: unknown) => unknown;
  /** Whether a write may succeed without a body. */
  allowsEmptyAnswers?: boolean;
};

type SentCall = Omit<HttpRequest, 'method'> & {
  /** Goes out without headers. */
  unauthenticated?: boolean;
};
export type ReadOptions = Pick<SentCall, 'unauthenticated' | 'headers' | 'answer'> & {
  cacheKey?: string | null;
  /** Asks the back end even if the answer is known. */
  refreshCache?: boolean;
};
export type WriteOptions = Pick<SentCall, 'headers' | 'answer'> & { keysToRefresh?: readonly string[] | null };
export type Answer<Data> = { status: number; data: Data };

const isWhole = (path: string) => /^([a-z]+:)?\/\//i.test(path);

export const joinAddress = (baseUrl: string, path: string) =>
  isWhole(path) ? path : baseUrl + (path.startsWith('/') ? '' : '/') + path;

/**
 * The client under those of funding and hub. A read may be answered from the cache. A write is sent once, and whatever
 * becomes of it, the answers that it outdates are forgotten.
 */
export function createRestClient({ baseUrl, getHeaders, cache, isHandled, translate, allowsEmptyAnswers }: Options) {
  /** Without its headers a write isn't sent, which is as good as a refusal. */
  const headersInTime = (method: Method) =>
    inTime(TOKEN_TIMEOUT_MS, getHeaders(method)).catch((error: unknown) => {
      throw error instanceof RequestError
        ? error
        : new RequestError(REQUEST_TIMEOUT, undefined, 'There was no access token in time');
    });

  /** Gives nothing for a read whose refusal is dealt with. */
  async function send<Data>(method: Method, path: string, call: SentCall): Promise<Answer<Data> | undefined> {
    const { unauthenticated, headers, ...rest } = call;
    try {
      const own = unauthenticated ? undefined : await (method === 'GET' ? getHeaders(method) : headersInTime(method));
      const authorized = own && { ...own, ...headers };
      const options = { ...rest, method, headers: authorized };
      const { status, data } = await request<Data>(joinAddress(baseUrl, path), options);
      if (data === undefined && !(allowsEmptyAnswers && method !== 'GET'))
        throw new HttpError('ERR_UNREADABLE', `${method} was answered with nothing`);
      return { status, data };
    } catch (error) {
      const refusal = refusalIn(error);
      if (refusal && isHandled?.(refusal, method) && method === 'GET') return undefined;
      const isRead = method === 'GET' || method === 'DELETE';
      throw refusal && !isRead ? refusal : Object.assign(refusal ?? unanswered(error), { 'endpoint-path': path });
    }
  }

  function refusalIn(error: unknown) {
    if (!(error instanceof HttpError) || error.code !== 'ERR_STATUS' || !error.response) return undefined;
    const { status, data } = error.response;
    const { retryAfterMs } = error;
    return Object.assign(new RequestError(status, translate ? translate(data) : data), { retryAfterMs });
  }

  async function read<Data>(path: string, options: ReadOptions = {}): Promise<Data | undefined> {
    const { cacheKey, refreshCache = false, ...call } = options;
    const known = cacheKey && !refreshCache && cache?.find(cacheKey);
    if (known) return known as Data;

    const keep = cacheKey ? cache?.expect(cacheKey) : undefined;
    const answer = await send<Data>('GET', path, call);
    if (answer) keep?.(answer.data);
    return answer?.data;
  }

  async function write<Data>(
    method: Exclude<Method, 'GET'>,
    path: string,
    body?: unknown,
    { keysToRefresh, ...call }: WriteOptions = {},
  ): Promise<Answer<Data>> {
    try {
      return (await send<Data>(method, path, { ...call, body, timeoutMs: WRITE_TIMEOUT_MS }))!;
    } finally {
      if (keysToRefresh) cache?.remove(keysToRefresh);
    }
  }

  return { read, write };
}

/** An answer that nobody can read has a good status, which must not be taken for a success. */
function unanswered(error: unknown) {
  if (error instanceof HttpError) return new HttpError(error.code, error.message);
  return error instanceof Error ? error : new Error(String(error));
}
