/** One of the broker's customers, as the sandbox tells them. */
export type Client = { user_id: number; full_name: string; email: string; username: string; division_id: number };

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
export type Ending = 'completed' | 'declined' | 'returned';

/** `path` stands below the control addresses, unless it begins with "/". */
async function call<Answer>(path: string, body?: object): Promise<Answer> {
  // Without a body this is undefined and fetch sends a plain GET; passing an object is what turns
  // the call into a JSON POST.
  const options = body && {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
  };
  const response = await fetch(path.startsWith('/') ? path : `/control/${path}`, options);
  // Parsed before the status check, because a refusal carries its `message` in the same JSON. A
  // reply that isn't JSON therefore rejects here with a parse error, whatever its status.
  const answer = (await response.json()) as Answer & { message?: string };
  if (!response.ok) throw new Error(answer.message ?? `The sandbox answered with ${response.status}`);
  return answer;
}

/** The sandbox's levers that the back office pulls. */
export const control = {
  clients: () => call<Client[]>('clients'),
  transfers: () => call<Transfer[]>('transfers'),
  // Shares its path with `receive`; only the fields of the body differ, here a reference and a
  // status.
  endTransfer: (reference: string, status: Ending) => call<Transfer>('transfers', { reference, status }),
  countries: () => call<{ cc2: string; name: string }[]>('/api/v1/countries/'),
  /** By the broker's ids. */
  liveAccounts: async () => {
    const { accounts } = await call<{ accounts: LiveAccount[] }>('/api/v1/trading-accounts');
    // `||` also skips an empty string, so an account with `ng_account_id` "" and `display_name`
    // "7100012" gets the id "7100012".
    return accounts.map((one) => ({ id: one.ng_account_id || one.display_name, name: one.name }));
  },
  receive: (arrival: { account: string; method: string; amount: number }) => call<Transfer>('transfers', arrival),
};
