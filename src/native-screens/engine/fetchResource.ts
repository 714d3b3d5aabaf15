import { crashReporting } from '~/platform/crashReporting';
import { type AccessTokenGetter, HttpError, request } from '~/platform/http';

export type ResourceRequest = {
  /** Name of the request in error reports. */
  name: string;
  /**
   * Base URL to which `path` is appended. The path can contain placeholders for IDs, for example
   * "/accounts/:accountID".
   */
  base: string;
  path: string;
  ids?: Record<string, string | undefined>;
  query?: Record<string, string>;
  getAccessToken: AccessTokenGetter;
  signal?: AbortSignal;
};

/** Fetches data from the trading engine or from another service with the same conventions. */
export async function fetchResource<Data>({
  name,
  getAccessToken,
  signal,
  ...address
}: ResourceRequest): Promise<Data> {
  try {
    const url = buildRequestUrl(address);
    const token = await getAccessToken();
    if (!token) throw new Error('auth token required');
    const headers = { 'Content-Type': 'application/json' };
    const { data } = await request<Data>(url, { getAccessToken: async () => token, headers, signal });
    return data;
  } catch (error) {
    if (!signal?.aborted) reportRequestFailure(name, error);
    throw error;
  }
}

function buildRequestUrl({ base, path, ids = {}, query }: Pick<ResourceRequest, 'base' | 'path' | 'ids' | 'query'>) {
  const filledPath = path.replace(/:(\w+)/g, (_, name: string) => {
    const id = ids[name];
    if (!id) throw new Error(`${name} required`);
    return encodeURIComponent(id);
  });
  return base + filledPath + (query ? `?${new URLSearchParams(query).toString()}` : '');
}

/** Omits the URL and headers, because they contain the account ID and the token. */
function reportRequestFailure(name: string, error: unknown) {
  const { code, status } = error instanceof HttpError ? error : {};
  const reason = code ?? (error instanceof Error ? error.message : 'unknown');
  crashReporting.captureMessage(`GET ${name} failed: ${reason}`, 'warning', { status });
}
