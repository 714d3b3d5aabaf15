/*
 * Sends requests straight to the sandbox's API with the user's token. It first loads the user's
 * accounts to find the one with the given display name, then returns a function whose paths are
 * relative to that account.
 */
import { type Account, type Sandbox } from '~sandbox';

type HttpMethod = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** Simulates the user's second device, for changing orders and trades outside the app under test. */
export async function connectOtherDevice({ url, control }: Pick<Sandbox, 'url' | 'control'>, accountName: string) {
  const call = async <ResponseBody>(method: HttpMethod, path: string, body?: object): Promise<ResponseBody> => {
    // Asks for the token in each request instead of keeping the first one.
    const response = await fetch(`${url}/api/gateway/v4/user${path}`, {
      method,
      headers: { authorization: `Bearer ${control.token().accessToken}`, 'content-type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    // Reads the body before checking the status, so that the error can include the server's
    // answer.
    const text = await response.text();
    if (!response.ok) throw new Error(`${method} ${path}: ${text}`);
    return JSON.parse(text) as ResponseBody;
  };
  const { data } = await call<{ data: { accounts: Account[] } }>('GET', '');
  const account = data.accounts.find(({ displayName }) => displayName === accountName);
  if (!account) throw new Error(`The sandbox has no account "${accountName}"`);
  const { server, id } = account;
  return {
    accountId: id,
    /** Example: `send('DELETE', 'orders/17')` */
    send: <ResponseBody = { id: string }>(method: HttpMethod, path: string, body?: object) =>
      call<ResponseBody>(method, `/accounts/${server}/${id}/${path}`, body),
  };
}
