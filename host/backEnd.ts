import { fetchOrUsePrefetched } from './prefetchedResponses';
import { type CardScan } from './cardScan';

/** One of the user's accounts, as the host's own account list knows it. */
export type Account = {
  id: string;
  displayName: string;
  type: string;
  fund: string;
  currency: string;
  division: number;
};

export type Token = { accessToken: string; idTokenClaims: unknown };

/** What the host itself needs of the back ends: it owns the login and the list of accounts. */
export interface BackEnd {
  accounts(): Promise<Account[]>;
  token(): Promise<Token>;
  customerName(): Promise<string>;
  /** Gives the status of the card profile that came of it. */
  fileCardScan(scan: CardScan): Promise<string>;
  /** The number of an engine account's newest transaction that has this field. */
  newestTransaction(accountID: string, field: string): Promise<string | undefined>;
  /** What the customer has and has done: the scene that runs, and those there are. */
  scene(): Promise<{ scene: string; scenes: string[] }>;
  /** Begins a scene, with a customer of this division. */
  begin(scene: string, division?: number): Promise<unknown>;
  /** Its time; everything on the page follows it. */
  now(): Promise<number>;
}

type UserAccount = Omit<Account, 'type' | 'division'> & { server: string; tags?: string[]; division: number | string };

const typeByServer: Record<string, string> = { zelmo: 'ZELMO', marl: 'MARL', kj: 'KJ', kpt: 'PT' };

function accountType({ server, tags = [] }: UserAccount) {
  const type = typeByServer[server.replace(/-demo$/, '')];
  if (type) return type;
  if (tags.includes('PAXOS')) return 'CRYPTO';
  return tags.includes('KGM') ? 'KGM' : 'KEL';
}

/** A phone's host doesn't ask anew for each call either. Counted in the machine's time: the page's clock is set later. */
const TOKEN_CACHE_MS = 5000;

/** The back ends of this machine; a page finds them at its own address. */
export function createSandboxBackEnd(url = ''): BackEnd {
  async function call<T>(path: string, options?: RequestInit): Promise<T> {
    const response = await fetchOrUsePrefetched(path, () => fetch(url + path, options));
    if (!response.ok) throw new Error(`${path} answered ${response.status}`);
    return (await response.json()) as T;
  }

  const post = <T>(path: string, body: object) =>
    call<T>(path, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
  let cachedToken: { token: Promise<Token>; until: number } | undefined;
  const token = () => {
    if (!cachedToken || performance.now() >= cachedToken.until) {
      cachedToken = { token: post<Token>('/control/tokens', {}), until: performance.now() + TOKEN_CACHE_MS };
      cachedToken.token.catch(() => (cachedToken = undefined));
    }
    return cachedToken.token;
  };

  const getAuthHeaders = async () => ({ authorization: `Bearer ${(await token()).accessToken}` });

  return {
    token,
    async accounts() {
      const headers = await getAuthHeaders();
      const { data } = await call<{ data: { accounts: UserAccount[] } }>('/api/gateway/v4/user', { headers });
      return data.accounts.map((account) => ({
        id: account.id,
        displayName: account.displayName,
        type: accountType(account),
        fund: account.fund,
        currency: account.currency,
        division: Number(account.division),
      }));
    },
    async customerName() {
      const headers = await getAuthHeaders();
      return (await call<{ full_name: string }>('/api/funding/api/v1/user', { headers })).full_name;
    },
    async fileCardScan(scan) {
      const headers = { ...(await getAuthHeaders()), 'content-type': 'application/json' };
      const options = { method: 'POST', headers, body: JSON.stringify(scan) };
      return (await call<{ status: string }>('/api/funding/api/v1/card-profiles', options)).status;
    },
    async newestTransaction(accountID, field) {
      const { journal = [] } = await call<{ journal?: { id: string }[] }>(
        `/control/books?account=${encodeURIComponent(accountID)}`,
      );
      return journal.findLast((entry) => field in entry)?.id;
    },
    scene: () => call('/control/scene'),
    begin(scene, division) {
      cachedToken = undefined;
      return post('/control/reset', { scene, division });
    },
    async now() {
      const { at, readAt = Date.now() } = await call<{ at: number | string; readAt?: number }>('/control/clock');
      return new Date(at).getTime() + Date.now() - readAt;
    },
  };
}
