import { createRestClient, RequestError } from '~/page-kit';
import { browser } from '~/platform/browser';
import { type AjaxClient, type RequestHeaders } from './AjaxHandler';
import { type HubApi } from './HubApiProvider';

const ignoreRequest = () => Promise.resolve(undefined as never);

/**
 * Creates the API client for pages embedded in the back office. Requests go to the page's own origin and always use
 * live accounts.
 */
export function FeadminAjaxHandler({ getHeaders, onError }: Pick<HubApi, 'getHeaders' | 'onError'>): AjaxClient {
  const { read, write } = createRestClient({
    baseUrl: `${browser.origin()}/api`,
    getHeaders: () => Promise.resolve({ env: 'live' }),
  });
  const mergeHeaders = (headers?: RequestHeaders) => ({ ...headers, ...getHeaders() });

  /** Reports errors to `onError`. Successful responses with an error code count as errors, too. */
  async function requireSuccess<Data>(response: Promise<Data>): Promise<Data> {
    try {
      const data = await response;
      if ((data as { errorCode?: unknown } | null)?.errorCode) throw new RequestError(200, data);
      return data;
    } catch (error) {
      onError(null, error);
      throw error;
    }
  }

  return {
    get: (path, _options, headers) => requireSuccess(read(path, { headers: mergeHeaders(headers) })),
    put: <Data>(path: string, body: unknown = {}, headers?: RequestHeaders) =>
      requireSuccess(write<Data>('PUT', path, body, { headers: mergeHeaders(headers) }).then(({ data }) => data)),
    getBlob: (path, _options, headers) => read<Blob>(path, { responseType: 'blob', headers: mergeHeaders(headers) }),
    post: ignoreRequest,
    patch: ignoreRequest,
    remove: ignoreRequest,
  };
}
