import { getServerTime, runAfter } from './clock';

/** Gives the current access token. It is asked afresh for every call, since tokens expire. */
export type AccessTokenGetter = () => Promise<string | null | undefined>;

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
type BodyFormat = 'json' | 'text' | 'blob';

export type HttpRequest = {
  method?: Method;
  getAccessToken?: AccessTokenGetter;
  /** Headers without a value are left out. */
  headers?: Record<string, string | undefined>;
  /** Form data and texts go out as they are, everything else as JSON. */
  body?: unknown;
  signal?: AbortSignal;
  /** Keeps the call away from the browser's cache, where a write waits for readings of its address that are on their way. */
  cache?: 'no-store';
  /** How long the answer may take to begin, and then to arrive, before the call counts as unanswered. Files get longer. */
  timeoutMs?: number;
  /** What the answer's body is read as; errors are always read as JSON, or text if they aren't. */
  responseType?: BodyFormat;
};

export type HttpResponse<Data = unknown> = { status: number; headers: Headers; data: Data };

/**
 * `ERR_NETWORK`: no answer came, so whether a write was carried out is unknown.
 * `ERR_CANCELED`: the caller gave up.
 * `ERR_UNREADABLE`: the server agreed, but its answer makes no sense (a proxy's page, a half message).
 * `ERR_STATUS`: the server answered with an error, which `response` holds.
 */
export type HttpErrorCode = 'ERR_NETWORK' | 'ERR_CANCELED' | 'ERR_UNREADABLE' | 'ERR_STATUS';

export class HttpError extends Error {
  override name = 'HttpError';
  readonly code: HttpErrorCode;
  readonly status?: number;
  readonly response?: HttpResponse;
  readonly retryAfterMs?: number;

  constructor(code: HttpErrorCode, message: string, response?: HttpResponse) {
    super(message);
    this.code = code;
    this.status = response?.status;
    this.response = response;
    this.retryAfterMs = getRetryAfterMs(response?.headers);
  }
}

/** No answer came in time, where a broken connection would have failed at once. */
export class RequestTimeoutError extends HttpError {
  constructor(requestName: string) {
    super('ERR_NETWORK', `${requestName} got no answer in time`);
  }
}

const DEFAULT_TIMEOUT_MS = 15_000;
/** For the whole of a file that is sent, or has begun to arrive: 20 MB over a weak line. */
const FILE_TIMEOUT_MS = 3 * 60_000;
/** No other body is as long as a file. */
const MIN_FILE_LENGTH = 100_000;

/**
 * One call to a back end, sent once. Whether it may be repeated is for the caller to decide:
 * reads may, writes never.
 */
export async function request<Data = unknown>(address: string, options: HttpRequest = {}): Promise<HttpResponse<Data>> {
  const {
    method = 'GET',
    getAccessToken,
    signal,
    cache,
    timeoutMs = DEFAULT_TIMEOUT_MS,
    responseType = 'json',
  } = options;
  const canceled = () => new HttpError('ERR_CANCELED', `${describeRequest(method, address)} was canceled`);

  const accessToken = await getAccessToken?.();
  if (signal?.aborted) throw canceled();

  const connection = new AbortController();
  const abort = () => connection.abort();
  signal?.addEventListener('abort', abort);
  const { body, type } = encodeBody(options.body);
  const isFile = typeof body === 'string' && body.length > MIN_FILE_LENGTH;
  let stopWaiting = runAfter(isFile ? FILE_TIMEOUT_MS : timeoutMs, abort);
  try {
    const response = await fetch(address, {
      method,
      body,
      headers: omitUndefined({
        Accept: responseType === 'json' ? 'application/json' : undefined,
        'Content-Type': type,
        Authorization: accessToken ? `Bearer ${accessToken}` : undefined,
        ...options.headers,
      }),
      signal: connection.signal,
      cache,
    });
    stopWaiting();
    stopWaiting = runAfter(responseType === 'blob' ? FILE_TIMEOUT_MS : timeoutMs, abort);
    // On Android the reading of a body that broke off never ends, not even when its call is aborted.
    return await Promise.race([
      readResponse<Data>(response, responseType, describeRequest(method, address)),
      rejectOnAbort(connection.signal),
    ]);
  } catch (error) {
    if (error instanceof HttpError) throw error;
    if (signal?.aborted) throw canceled();
    if (connection.signal.aborted) throw new RequestTimeoutError(describeRequest(method, address));
    throw new HttpError('ERR_NETWORK', `${describeRequest(method, address)} got no answer`);
  } finally {
    stopWaiting();
    signal?.removeEventListener('abort', abort);
  }
}

/** How long the server asks callers to stay away, in seconds or by a date; nothing when it doesn't say. */
export function getRetryAfterMs(headers: Headers | undefined): number | undefined {
  const retryAfter = headers?.get('Retry-After');
  if (!retryAfter) return undefined;
  const respondedAt = Date.parse(headers?.get('Date') ?? '') || getServerTime();
  const ms = Number.isNaN(Number(retryAfter)) ? Date.parse(retryAfter) - respondedAt : Number(retryAfter) * 1000;
  return Number.isNaN(ms) ? undefined : Math.max(ms, 0);
}

const rejectOnAbort = (signal: AbortSignal) =>
  new Promise<never>((_, reject) => {
    const fail = () => reject(new Error('The connection was ended'));
    if (signal.aborted) fail();
    else signal.addEventListener('abort', fail);
  });

async function readResponse<Data>(
  response: Response,
  format: BodyFormat,
  requestName: string,
): Promise<HttpResponse<Data>> {
  const { status, headers } = response;
  if (response.ok && format === 'blob') return { status, headers, data: (await response.blob()) as Data };

  const text = await response.text();
  if (!response.ok) {
    throw new HttpError('ERR_STATUS', `${requestName} was answered with ${status}`, {
      status,
      headers,
      data: parseJsonOrText(text),
    });
  }
  if (format === 'text') return { status, headers, data: text as Data };
  if (text === '') return { status, headers, data: undefined as Data };
  try {
    return { status, headers, data: JSON.parse(text) as Data };
  } catch {
    throw new HttpError('ERR_UNREADABLE', `${requestName} got an unreadable answer`, { status, headers, data: text });
  }
}

function parseJsonOrText(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

function encodeBody(body: unknown): { body?: BodyInit; type?: string } {
  if (body === undefined) return {};
  if (typeof body === 'string' || body instanceof FormData) return { body };
  return { body: JSON.stringify(body), type: 'application/json' };
}

const omitUndefined = (headers: Record<string, string | undefined>) =>
  Object.fromEntries(Object.entries(headers).filter((header): header is [string, string] => header[1] !== undefined));

/** Names a call in messages; its query may hold what people typed and stays out of them. */
const describeRequest = (method: Method, address: string) => `${method} ${address.replace(/[?#].*$/, '')}`;
