/*
 * Implements the `AjaxClient` interface for the page's own origin, without access tokens, a cache
 * or logout handling. Reads and writes share one REST client and differ in their headers.
 */
import { createRestClient } from '~/page-kit';
import { browser } from '~/platform/browser';
import { type FundingAppEnv } from '../bootstrap/HalvixProvider';
import { APP_ENV_HEADER } from '../settings/constants';
import { type AjaxClient } from './AjaxHandler';
import { generateRequestId } from './requestIds';

const returnNull = () => null as never;

/**
 * REST client for funding pages in the back office, which authorises the requests itself. Supports only GET and POST.
 */
export function FeadminAjaxHandler(appEnv: FundingAppEnv): AjaxClient {
  const { read, write } = createRestClient({
    baseUrl: browser.origin(),
    // Only GET requests carry the request ID and app environment. Other methods add no headers
    // here.
    getHeaders: (method) =>
      Promise.resolve(method === 'GET' ? { client_request_id: generateRequestId(), [APP_ENV_HEADER]: appEnv } : {}),
  });
  return {
    // Takes only the path, so options such as `cacheKey` and `refreshCache` have no effect.
    get: (path) => read(path),
    post: async <Data>(path: string, body: unknown = {}) => (await write<Data>('POST', path, body)).data,
    postForStatus: (path, body = {}) => write('POST', path, body),
    put: returnNull,
    patch: returnNull,
    del: returnNull,
  };
}
