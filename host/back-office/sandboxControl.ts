/*
 * Sends the back office's requests to the sandbox and shapes some of the answers for the panels.
 * The functions of `sandboxControl` go through `callSandbox`, which chooses the address and
 * method, adds client headers where a client is given and turns error answers into exceptions.
 * `getClientHeaders` is exported because the statements API makes its own requests and must
 * identify the client in the same way.
 */
import { type FeAdminStatementAccount } from '~/hub';

/** Customer of the broker, as returned by the sandbox. */
export type Client = {
  user_id: number;
  one_id: string;
  full_name: string;
  email: string;
  username: string;
  division_id: number;
  has_funding: boolean;
};

/**
 * The amount is a string, so it has to be converted before any arithmetic. `status` is a plain
 * string as well, since it can hold more than the outcomes below.
 */
export type Transfer = {
  reference: string;
  transaction_date_time: string;
  transaction_type: string;
  transaction_from: string;
  transaction_to: string;
  amount: string;
  amount_currency: string;
  status: string;
  fund: string;
};
type LiveAccount = { name: string; ng_account_id: string; display_name: string };
type LiveHubAccount = { accountID: string; currency: string; createdTime: string };
/**
 * The outcomes that the back office can set, a narrower set than the statuses a transfer may have.
 */
export type TransferOutcome = 'completed' | 'declined' | 'returned';

export type Adjustment = {
  id: string;
  username: string;
  account: string;
  method: string;
  amount: string;
  currency: string;
  admin_msg: string;
};

/** Returns the headers that identify a client to the hub. */
export const getClientHeaders = ({ user_id, division_id, one_id }: Client) => ({
  userid: String(user_id),
  divisionid: String(division_id),
  oneid: one_id,
});

/** Paths are relative to "/control/", unless they start with "/". */
async function callSandbox<Data>(path: string, body?: object, client?: Client): Promise<Data> {
  // Undefined without a client. Both uses below accept that: spreading undefined adds nothing, and
  // fetch treats it as no extra headers.
  const headers = client && getClientHeaders(client);
  // The body decides the method: an object makes it a POST, and leaving it out makes it a GET.
  const options = body
    ? { method: 'POST', headers: { ...headers, 'content-type': 'application/json' }, body: JSON.stringify(body) }
    : { headers };
  const response = await fetch(path.startsWith('/') ? path : `/control/${path}`, options);
  // Read before the status check, since an error answer carries its `message` in the JSON. A body
  // that isn't JSON, even an empty one, rejects here instead.
  const data = (await response.json()) as Data & { message?: string };
  // The panels can show this text to the user, so the sandbox's own message is preferred and the
  // status is only the fallback.
  if (!response.ok) throw new Error(data.message ?? `The sandbox responded with status ${response.status}`);
  return data;
}

/** Sandbox requests for the back office. */
export const sandboxControl = {
  getClients: () => callSandbox<Client[]>('clients'),
  getTransfers: () => callSandbox<Transfer[]>('transfers'),
  endTransfer: (reference: string, status: TransferOutcome) =>
    callSandbox<Transfer>('transfers', { reference, status }),
  getCountries: () => callSandbox<{ cc2: string; name: string }[]>('/api/v1/countries/'),
  /** Returns the live accounts, identified by their account number instead of their funding ID. */
  getLiveAccounts: async () => {
    const { accounts } = await callSandbox<{ accounts: LiveAccount[] }>('/api/v1/trading-accounts');
    // `||` instead of `??`, so that an empty account number also falls back to the display name.
    return accounts.map((account) => ({ id: account.ng_account_id || account.display_name, name: account.name }));
  },
  /** Returns the live accounts that have statements. */
  getStatementAccounts: async (client: Client) => {
    // The undefined body keeps this a GET while still passing the client, whose headers select the
    // accounts.
    const { marl, mt5 } = await callSandbox<Record<'marl' | 'mt5', LiveHubAccount[]>>(
      '/api/v1/accounts',
      undefined,
      client,
    );
    // Takes the type first and returns the mapping function, because the accounts don't carry
    // their type; it is known only from the list they came in. Rows start unchecked.
    const toRow =
      (accountType: string) =>
      ({ accountID, currency, createdTime }: LiveHubAccount): FeAdminStatementAccount => ({
        accountId: accountID,
        accountType,
        currency,
        createdTime,
        checked: false,
      });
    // The order here is the order in the panel: mt5 accounts first, then marl.
    return [...mt5.map(toRow('mt5')), ...marl.map(toRow('marl'))];
  },
  getAdjustments: (client: Client) => callSandbox<Adjustment[]>('/api/v1/adjustments', undefined, client),
  // Posts to the same path as `endTransfer`, with an account, method and amount instead of a
  // reference and status.
  simulatePayment: (payment: { account: string; method: string; amount: number }) =>
    callSandbox<Transfer>('transfers', payment),
};
