export interface FundingRequestOptions {
  method?: 'GET' | 'POST' | 'PUT';
  fund?: 'live' | 'demo';
  source?: string;
  body?: object;
}

interface SandboxServer {
  url: string;
  control: { token: () => { accessToken: string } };
}

/**
 * Creates a function that calls the funding service like the app does. The method defaults to POST if there is a body.
 */
export const createFundingClient =
  (sandbox: SandboxServer) =>
  async <ResponseBody = Record<string, unknown>>(
    path: string,
    { method, fund = 'live', source, body }: FundingRequestOptions = {},
  ) => {
    const response = await fetch(`${sandbox.url}/api/funding/api/${path}`, {
      method: method ?? (body ? 'POST' : 'GET'),
      headers: {
        authorization: `Bearer ${sandbox.control.token().accessToken}`,
        'app-env': fund,
        ...(source && { source }),
        ...(body && { 'content-type': 'application/json' }),
      },
      body: body && JSON.stringify(body),
    });
    return { status: response.status, body: (await response.json()) as ResponseBody & { code?: number } };
  };
