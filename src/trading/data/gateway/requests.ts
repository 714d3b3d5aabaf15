import { type AccessTokenGetter, type HttpResponse, request } from '~/platform/http';

/**
 * Maximum time to wait for the response to a write, in milliseconds. After that, it is unknown whether the write was
 * executed.
 */
export const WRITE_TIMEOUT_MS = 30_000;

/** Returns the authorization header for connections that aren't made with `request`. */
export const getDefaultRequestHeaders = (accessToken: string | null | undefined) => ({
  headers: accessToken ? { authorization: `Bearer ${accessToken}` } : undefined,
});

/** Fetches data from the gateway and returns the response body. */
export async function fetchData<Data>(
  address: string,
  getAccessToken: AccessTokenGetter,
  signal?: AbortSignal,
): Promise<Data> {
  const { data } = await request<Data>(address, { getAccessToken, signal });
  return data;
}

const createWriteRequest =
  (method: 'PUT' | 'POST' | 'DELETE') =>
  <Data = unknown>(
    address: string,
    getAccessToken: AccessTokenGetter,
    body?: unknown,
    signal?: AbortSignal,
  ): Promise<HttpResponse<Data>> =>
    request<Data>(address, { method, getAccessToken, body, signal, cache: 'no-store', timeoutMs: WRITE_TIMEOUT_MS });

/** Sends a single request without retries and returns the full response, like `postData` and `deleteData`. */
export const putData = createWriteRequest('PUT');
export const postData = createWriteRequest('POST');
export const deleteData = createWriteRequest('DELETE');
