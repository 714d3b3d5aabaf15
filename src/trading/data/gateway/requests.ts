import { type AccessTokenGetter, type HttpResponse, request } from '~/platform/http';

/** After this time without a response, the outcome of a write is unknown. */
export const WRITE_TIMEOUT_MS = 30_000;

/** Returns the authorization header for connections that aren't made with `request`. */
export const getDefaultRequestHeaders = (accessToken: string | null | undefined) => ({
  headers: accessToken ? { authorization: `Bearer ${accessToken}` } : undefined,
});

/** Fetches data from the gateway and returns the body of the response. */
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
    // Without a timeout, users couldn't close a trade while the server doesn't respond.
    request<Data>(address, { method, getAccessToken, body, signal, cache: 'no-store', timeoutMs: WRITE_TIMEOUT_MS });

/** These functions send a single request, without retries, and return the whole response. */
export const putData = createWriteRequest('PUT');
export const postData = createWriteRequest('POST');
export const deleteData = createWriteRequest('DELETE');
