import { fetchOrUsePrefetched } from './prefetchedResponses';
import { type CardScan } from './cardScan';

/** One of the user's accounts, in the format of the host's account list. */
export type Account = {
  id: string;
  displayName: string;
  type: string;
  fund: string;
  currency: string;
  division: number;
};

export type Token = { accessToken: string; idTokenClaims: unknown };

/** Requests that the host itself sends to the back ends, because it manages the login and the account list. */
export interface BackEnd {
  getAccounts(): Promise<Account[]>;
  getToken(): Promise<Token>;
  getCustomerName(): Promise<string>;
  /** Submits a card scan. Returns the status of the resulting card profile. */
  submitCardScan(scan: CardScan): Promise<string>;
  /** Returns the ID of the account's newest transaction that contains the given field, or undefined. */
  findNewestTransactionId(accountID: string, field: string): Promise<string | undefined>;
  /**
   * Returns the current scene and the names of all scenes. A scene defines the customer's accounts and past activity.
   */
  getScene(): Promise<{ scene: string; scenes: string[] }>;
  /** Starts a scene with a customer of the given division. */
  startScene(scene: string, division?: number): Promise<unknown>;
  /** Returns the simulated time of the back ends in milliseconds. The page's clock is set to this time. */
  getServerTime(): Promise<number>;
}

type UserAccount = Omit<Account, 'type' | 'division'> & { server: string; tags?: string[]; division: number | string };

const typeByServer: Record<string, string> = { zelmo: 'ZELMO', marl: 'MARL', kj: 'KJ', kpt: 'PT' };

function getAccountType({ server, tags = [] }: UserAccount) {
  const type = typeByServer[server.replace(/-demo$/, '')];
  if (type) return type;
  if (tags.includes('PAXOS')) return 'CRYPTO';
  return tags.includes('KGM') ? 'KGM' : 'KEL';
}

/**
 * How long a token is cached, in milliseconds. Native hosts also reuse tokens instead of requesting a new one for each
 * call. Measured with `performance.now()`, because the page's clock jumps when it is set to the back ends' time.
 */
const TOKEN_CACHE_MS = 5000;

/** Creates a client for the sandbox. By default, the sandbox has the same origin as the page. */
export function createSandboxBackEnd(url = ''): BackEnd {
  async function call<T>(path: string, options?: RequestInit): Promise<T> {
    const response = await fetchOrUsePrefetched(path, () => fetch(url + path, options));
    if (!response.ok) throw new Error(`${path} failed with status ${response.status}`);
    return (await response.json()) as T;
  }

  const post = <T>(path: string, body: object) =>
    call<T>(path, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
  let cachedToken: { token: Promise<Token>; expiresAt: number } | undefined;
  const getToken = () => {
    if (!cachedToken || performance.now() >= cachedToken.expiresAt) {
      cachedToken = { token: post<Token>('/control/tokens', {}), expiresAt: performance.now() + TOKEN_CACHE_MS };
      cachedToken.token.catch(() => (cachedToken = undefined));
    }
    return cachedToken.token;
  };

  const getAuthHeaders = async () => ({ authorization: `Bearer ${(await getToken()).accessToken}` });

  return {
    getToken,
    async getAccounts() {
      const headers = await getAuthHeaders();
      const { data } = await call<{ data: { accounts: UserAccount[] } }>('/api/gateway/v4/user', { headers });
      return data.accounts.map((account) => ({
        id: account.id,
        displayName: account.displayName,
        type: getAccountType(account),
        fund: account.fund,
        currency: account.currency,
        division: Number(account.division),
      }));
    },
    async getCustomerName() {
      const headers = await getAuthHeaders();
      return (await call<{ full_name: string }>('/api/funding/api/v1/user', { headers })).full_name;
    },
    async submitCardScan(scan) {
      const headers = { ...(await getAuthHeaders()), 'content-type': 'application/json' };
      const options = { method: 'POST', headers, body: JSON.stringify(scan) };
      return (await call<{ status: string }>('/api/funding/api/v1/card-profiles', options)).status;
    },
    async findNewestTransactionId(accountID, field) {
      const { journal = [] } = await call<{ journal?: { id: string }[] }>(
        `/control/books?account=${encodeURIComponent(accountID)}`,
      );
      return journal.findLast((entry) => field in entry)?.id;
    },
    getScene: () => call('/control/scene'),
    startScene(scene, division) {
      cachedToken = undefined;
      return post('/control/reset', { scene, division });
    },
    async getServerTime() {
      const { at, readAt = Date.now() } = await call<{ at: number | string; readAt?: number }>('/control/clock');
      return new Date(at).getTime() + Date.now() - readAt;
    },
  };
}
