import { type AccessTokenGetter, type HttpResponse, request } from '~/platform/http';

/** A write may take this long before its outcome counts as unknown. */
export const WRITE_TIMEOUT_MS = 30_000;

/** What authorises a connection that the request core doesn't make itself. */
export const getDefaultRequestHeaders = (accessToken: string | null | undefined) => ({
  headers: accessToken ? { authorization: `Bearer ${accessToken}` } : undefined,
});

/** Reads from the gateway and gives the answer's body. */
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
    // No trade may wait to be closed because the server is silent about it.
    request<Data>(address, { method, getAccessToken, body, signal, cache: 'no-store', timeoutMs: WRITE_TIMEOUT_MS });

/** Each sends once and gives the whole reply. */
export const putData = createWriteRequest('PUT');
export const postData = createWriteRequest('POST');
export const deleteData = createWriteRequest('DELETE');
