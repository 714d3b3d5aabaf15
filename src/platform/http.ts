import { getServerTime, runAfter } from './clock';

/** Returns the current access token. Called for every request, because tokens expire. */
export type AccessTokenGetter = () => Promise<string | null | undefined>;

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
type BodyFormat = 'json' | 'text' | 'blob';

export type HttpRequest = {
  method?: Method;
  getAccessToken?: AccessTokenGetter;
  /** Headers with undefined values are omitted. */
  headers?: Record<string, string | undefined>;
  /** Form data and strings are sent unchanged, everything else as JSON. */
  body?: unknown;
  signal?: AbortSignal;
  /** Bypasses the browser's cache, which would delay a write until pending reads of the same URL have finished. */
  cache?: 'no-store';
  /** Timeout for the start of the response, and again for its body, in milliseconds. Files get more time. */
  timeoutMs?: number;
  /** Format of a successful response. Error responses are parsed as JSON or, if that fails, returned as text. */
  responseType?: BodyFormat;
};

export type HttpResponse<Data = unknown> = { status: number; headers: Headers; data: Data };

/**
 * `ERR_NETWORK`: no complete response arrived, so it is unknown whether a write was executed.
 * `ERR_CANCELED`: the caller aborted the request.
 * `ERR_UNREADABLE`: the request succeeded, but the response isn't valid, for example because a proxy returned a web page.
 * `ERR_STATUS`: the server returned an error, which is in `response`.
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

/** Thrown if no response arrives in time. Broken connections fail earlier, with a plain `HttpError`. */
export class RequestTimeoutError extends HttpError {
  constructor(requestName: string) {
    super('ERR_NETWORK', `${requestName} timed out`);
  }
}

const DEFAULT_TIMEOUT_MS = 15_000;
/** Timeout for sending or receiving a file, in milliseconds. Long enough for 20 MB over a slow connection. */
const FILE_TIMEOUT_MS = 3 * 60_000;
/** Request bodies with more characters than this have the longer timeout for files. */
const MIN_FILE_LENGTH = 100_000;

/** Sends a request once. Callers may retry reads, but must not retry writes. */
export async function request<Data = unknown>(address: string, options: HttpRequest = {}): Promise<HttpResponse<Data>> {
  const {
    method = 'GET',
    getAccessToken,
    signal,
    cache,
    timeoutMs = DEFAULT_TIMEOUT_MS,
    responseType = 'json',
  } = options;
  const canceled = () => new HttpError('ERR_CANCELED', `${describeRequest(method, address)} was cancelled`);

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
    // On Android, reading the body of an aborted request returns the part that has arrived instead of failing.
    return await Promise.race([
      readResponse<Data>(response, responseType, describeRequest(method, address)),
      rejectOnAbort(connection.signal),
    ]);
  } catch (error) {
    if (error instanceof HttpError) throw error;
    if (signal?.aborted) throw canceled();
    if (connection.signal.aborted) throw new RequestTimeoutError(describeRequest(method, address));
    throw new HttpError('ERR_NETWORK', `${describeRequest(method, address)} received no response`);
  } finally {
    stopWaiting();
    signal?.removeEventListener('abort', abort);
  }
}

/**
 * Returns the delay from the `Retry-After` header in milliseconds, or undefined if it is missing or invalid. The header
 * contains seconds or a date.
 */
export function getRetryAfterMs(headers: Headers | undefined): number | undefined {
  const retryAfter = headers?.get('Retry-After');
  if (!retryAfter) return undefined;
  const respondedAt = Date.parse(headers?.get('Date') ?? '') || getServerTime();
  const ms = Number.isNaN(Number(retryAfter)) ? Date.parse(retryAfter) - respondedAt : Number(retryAfter) * 1000;
  return Number.isNaN(ms) ? undefined : Math.max(ms, 0);
}

const rejectOnAbort = (signal: AbortSignal) =>
  new Promise<never>((_, reject) => {
    const fail = () => reject(new Error('The connection was aborted'));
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
    throw new HttpError('ERR_STATUS', `${requestName} failed with status ${status}`, {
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
    throw new HttpError('ERR_UNREADABLE', `${requestName} received an unreadable response`, {
      status,
      headers,
      data: text,
    });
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

/** Describes a request for error messages. Omits the query, because it may contain user input. */
const describeRequest = (method: Method, address: string) => `${method} ${address.replace(/[?#].*$/, '')}`;
