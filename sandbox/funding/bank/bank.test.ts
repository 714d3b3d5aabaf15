/*
 * Tests the bank account routes over HTTP against one running sandbox: listing, adding, uploading
 * statements, two-factor approval and account linking. All tests share that sandbox, so each
 * resets it first, directly or through a helper or hook, and then checks results through the same
 * routes that the app calls. Many expected IDs follow from the sample accounts, whose highest ID
 * is 9, so the first account added after a reset is 10.
 */
import { startSandbox, type Sandbox } from '../../index';
import { createFundingClient } from '../createFundingClient';
import type { BankAccount } from './accounts';
import { wednesdayNoon } from '../../world/wednesdayNoon';

/**
 * Assigned in `beforeAll`, so these can be used inside tests and hooks but not while the test
 * tables are being built.
 */
let sandbox: Sandbox;
let callFunding: ReturnType<typeof createFundingClient>;
beforeAll(async () => {
  sandbox = await startSandbox({ held: true, at: wednesdayNoon });
  callFunding = createFundingClient(sandbox);
});
// Returns the result of `close`, so the test runner can wait for the shutdown.
afterAll(() => sandbox.close());

const getAccounts = async () => (await callFunding<{ accounts: BankAccount[] }>('v1/bank/bank-accounts')).body.accounts;
const getAccountIds = async () => (await getAccounts()).map(({ account_id }) => account_id);

/**
 * The decoded content is 11 bytes long, which is the size that later tests expect.
 */
const statement = { name: 'Statement.PDF', data: Buffer.from('a statement').toString('base64') };

/**
 * A complete, valid request that the other fixtures spread and adjust. The spread is shallow: a
 * fixture that sets `bank` replaces the whole object, while `party` and `account_statement` are
 * shared. A change here therefore affects the other countries' tests too.
 */
const germanAccount = {
  user_id: '7000001',
  name: 'Alex Morgan',
  country: 'DE',
  currency: 'EUR',
  identifier: 'DE89370400440532013000',
  identifier_type: 'iban',
  bank: { identifier: 'TESTDEFF', identifier_type: 'swift', bank_type: 'registered', address: {} },
  party: { relationship_to_owner: 'canonical_first_party' },
  account_statement: statement,
};
/**
 * The bank's identifier must pass the routing number checksum, with weights 3, 7 and 1 repeating:
 * 6×7 + 7×1 + 8×3 + 9×7 + 4×1 = 140, a multiple of 10. The rejection test ends it in 5, which
 * gives 141.
 */
const americanAccount = {
  ...germanAccount,
  country: 'US',
  currency: 'USD',
  identifier: '12345678',
  identifier_type: 'account_number',
  bank_account_type: 'savings',
  bank: { identifier: '000067894', identifier_type: 'aba', bank_type: 'registered', address: {} },
};
/**
 * The six digits before the hyphen are the BSB code. The rejection test sends the number without
 * them. This bank is a custom one, so the request supplies its name.
 */
const australianAccount = {
  ...germanAccount,
  country: 'AU',
  currency: 'AUD',
  identifier: '123456-12345678',
  identifier_type: 'account_number',
  bank: { identifier: 'TESTAU2S', identifier_type: 'swift', bank_type: 'custom', name: 'Test Bank', address: {} },
};
/**
 * `branch_code` holds a three-digit institution number and then a five-digit branch number. The
 * rejection test leaves out the first part.
 */
const canadianAccount = {
  ...germanAccount,
  country: 'CA',
  currency: 'CAD',
  identifier: '1234567',
  identifier_type: 'account_number',
  branch_code: '003 00042',
  bank: { identifier: 'ROYCCAT2CIC', identifier_type: 'swift', bank_type: 'registered', address: {} },
};
/**
 * Division numbers for `reset`. The division decides which features and sample accounts the
 * customer has.
 */
const [kc, kcan, kel, kau] = [1, 2, 4, 11];

// Sample account 8 is the linked one and exists only where Plaid is enabled, so it is missing from
// the first list and present in the second. A new customer starts without any accounts.
test("returns only the bank accounts that are available in the customer's division", async () => {
  sandbox.control.reset({ division: kel });
  expect(await getAccountIds()).toEqual([3, 4, 5, 6, 7, 9]);
  sandbox.control.reset({ division: kc });
  expect(await getAccountIds()).toEqual([3, 4, 5, 6, 7, 8, 9]);
  sandbox.control.reset({ scene: 'new-customer' });
  expect(await getAccountIds()).toEqual([]);
});

// The last column lists only the fields worth checking for that country, since `toMatchObject`
// ignores the rest. For registered banks it includes details that the request left out, such as
// the bank's name.
test.each([
  ['German', kel, germanAccount, { currency: 'EUR', bank: { name: 'Elbe Bank', address: { country_code: 'DE' } } }],
  ['American', kc, americanAccount, { bank_account_type: 'savings', bank: { identifier_type: 'aba' } }],
  [
    'Australian',
    kau,
    australianAccount,
    { bank: { name: 'Test Bank', bank_type: 'custom', address: { country_code: 'AU' } } },
  ],
  ['Canadian', kcan, canadianAccount, { branch_code: '003 00042', bank: { name: 'Maple Bank' } }],
])('adds a new %s bank account as unconfirmed', async (_country, division, body, expectedFields) => {
  // Also discards the account added by the previous row; without this, the next one would not get
  // ID 10.
  sandbox.control.reset({ division });
  const { status, body: account } = await callFunding<BankAccount>('v1/bank/bank-accounts', { body });
  expect([status, account]).toEqual([201, expect.objectContaining({ account_id: 10, status: 'unconfirmed' })]);
  // Reads the account back in a second request, to show that it was stored and not merely echoed.
  expect((await callFunding(`v1/bank/bank-accounts/10`)).body).toMatchObject({
    ...expectedFields,
    account_number: body.identifier,
    account_statements: [{ name: 'Statement.PDF', size: 11 }],
  });
  // Sending the same body again must fail, because the owner, bank identifier and account number
  // all match an account on file.
  expect((await callFunding('v1/bank/bank-accounts', { body })).body.code).toBe(1002);
});

/**
 * One byte over 10 MiB before encoding. Base64 adds about a third, so the request body itself is
 * close to 14 million characters and the server must accept a body of that size for the intended
 * error to appear.
 */
const oversizedFile = Buffer.alloc(10 * 2 ** 20 + 1).toString('base64');

// Each row changes one detail of a valid fixture, so the expected code can be traced to that
// detail. The division must suit the fixture, or the request could fail for another reason.
test.each<[string, number, object, number]>([
  ['without an owner', kel, { ...germanAccount, party: undefined }, 1001],
  [
    'at a bank that is not registered',
    kel,
    { ...germanAccount, bank: { ...germanAccount.bank, identifier: 'TESTDEF1' } },
    1001,
  ],
  ['at a bank in another country', kel, { ...germanAccount, country: 'FR' }, 1001],
  [
    'with an invalid routing number',
    kc,
    { ...americanAccount, bank: { ...americanAccount.bank, identifier: '000067895' } },
    1001,
  ],
  ['without a type where one is required', kc, { ...americanAccount, bank_account_type: undefined }, 1001],
  ['without a BSB code before its number', kau, { ...australianAccount, identifier: '12345678' }, 1001],
  ['without an institution number', kcan, { ...canadianAccount, branch_code: '00042' }, 1001],
  ['with an invalid IBAN', kel, { ...germanAccount, identifier: 'DE89370400440532013001' }, 1016],
  [
    'with an archive as its statement',
    kel,
    { ...germanAccount, account_statement: { ...statement, name: 'a.pdf.zip' } },
    4002,
  ],
  ['with an empty statement', kel, { ...germanAccount, account_statement: { ...statement, data: '' } }, 4001],
  [
    'with a statement larger than 10 MB',
    kel,
    { ...germanAccount, account_statement: { ...statement, data: oversizedFile } },
    4001,
  ],
])('rejects a new bank account %s', async (_name, division, body, code) => {
  sandbox.control.reset({ division });
  // Comparing the list before and after shows that a refused request leaves nothing behind.
  const before = await getAccountIds();
  expect(await callFunding('v1/bank/bank-accounts', { body })).toMatchObject({ status: 422, body: { code } });
  expect(await getAccountIds()).toEqual(before);
});

// Account 9 starts unconfirmed and without a statement, so the single entry in the response must
// come from this upload. The upload alone doesn't confirm the account here; the test confirms it
// through the sandbox's controls.
test('stores only the name and size of an uploaded bank statement', async () => {
  sandbox.control.reset();
  const request = { method: 'PUT', body: { account_statement: statement } } as const;
  expect((await callFunding('v1/bank/bank-accounts/9', request)).body.account_statements).toEqual([
    { name: 'Statement.PDF', size: 11 },
  ]);
  sandbox.control.reviews({ bankAccount: 9, status: 'confirmed' });
  expect((await callFunding('v1/bank/bank-accounts/9')).body.status).toBe('confirmed');
  expect((await callFunding('v1/bank/bank-accounts/99', request)).status).toBe(404);
});

describe('two-factor approval of a bank account', () => {
  const getApproval = async (id: string) =>
    (await callFunding<{ status: string; result: object }>(`v1/bank/bank-accounts-rar-status/${id}`)).body;
  // Sends the answer as form data, as the page's own buttons do. `fetch` doesn't throw on a 404,
  // so tests can submit to a page that is no longer open and check the effect afterwards.
  const submitApproval = (page: string, value: string) =>
    fetch(page, { method: 'POST', body: new URLSearchParams({ answer: value }) });
  // Resets the sandbox on every call, so a test must finish checking one approval before it starts
  // another. The request carries no statement, unlike the direct requests above.
  const startApproval = async () => {
    sandbox.control.reset({ division: kcan });
    const { body } = await callFunding<{ redirect_uri: string; operation_id: string }>(
      'v1/bank/bank-accounts-rar-init',
      {
        body: { ...canadianAccount, account_statement: undefined },
      },
    );
    return { page: body.redirect_uri, id: body.operation_id };
  };

  test('adds a bank account after the two-factor approval, and never twice', async () => {
    const { page, id } = await startApproval();
    // The same body is accepted without `source` in the test of new accounts above, so the refusal
    // depends on where the request comes from.
    expect((await callFunding('v1/bank/bank-accounts', { source: 'hub', body: canadianAccount })).body.code).toBe(1003);
    expect(await (await fetch(page)).text()).toContain('Maple Bank ****4567 CAD');
    expect((await getApproval(id)).status).toBe('2fa_pending');
    // The account must not be listed while the approval is pending.
    expect(await getAccountIds()).not.toContain(10);
    await submitApproval(page, 'yes');
    // The second answer finds the approval already decided and gets the 404 page. The first
    // outcome stays, and the final list contains account 10 just once.
    await submitApproval(page, 'yes');
    expect(await getApproval(id)).toMatchObject({ status: '2fa_passed', result: { account_id: 10, http_code: 201 } });
    expect(await getAccountIds()).toEqual([3, 4, 5, 6, 7, 9, 10]);
  });

  test('does not add a bank account if its two-factor approval is declined or expires', async () => {
    const declined = await startApproval();
    await submitApproval(declined.page, 'no');
    expect((await getApproval(declined.id)).status).toBe('2fa_failed');
    const forgotten = await startApproval();
    // Moves the clock by exactly the lifetime of an approval. The end itself already counts as
    // over, so this tests the boundary.
    await sandbox.control.clock({ forward: 5 * 60_000 });
    // A late "yes" is refused without recording an outcome, so the status remains `timed_out`
    // instead of changing to passed or failed.
    await submitApproval(forgotten.page, 'yes');
    expect((await getApproval(forgotten.id)).status).toBe('timed_out');
    expect((await getApproval('unknown')).status).toBe('not_found');
    expect(await getAccountIds()).not.toContain(10);
  });
});

describe('bank linking', () => {
  interface LinkResult {
    publicToken: string;
    metadata: { institution: { id: string }; accounts: { id: string; type: string }[] };
  }

  const requestLinkToken = async (body = {}) =>
    (await callFunding<{ link_token: string }>('v2/plaid/link_token', { body })).body;

  /** Submits a choice on the bank-linking page and returns the message that the page posts to the app. */
  async function submitChoice(choice: string, token?: string): Promise<LinkResult | undefined> {
    // Requests a new token only if the caller gave none, so a test can submit the same token
    // twice.
    const fields = { choice, token: token ?? (await requestLinkToken()).link_token };
    const response = await fetch(`${sandbox.url}/api/bank-link`, { method: 'POST', body: new URLSearchParams(fields) });
    // Captures the first argument of the page's `postMessage` call, which is a quoted string
    // literal. A page without such a call gives `undefined`, which is how a refused token shows
    // up.
    const message = /postMessage\((".*"), '\*'\)/.exec(await response.text())?.[1];
    // Parsed twice: the first pass turns the literal into a string, and the second turns that JSON
    // string into an object. Messages about closing or failing have other fields than
    // `LinkResult`, so tests for them check `outcome` instead.
    return message === undefined ? undefined : (JSON.parse(JSON.parse(message) as string) as LinkResult);
  }

  // Passes on what the linking page reported, as the app would. Calling it again with the same
  // result repeats the request exactly.
  const addLinkedAccounts = ({ publicToken, metadata }: LinkResult) =>
    callFunding<{ accounts: BankAccount[] }>('v2/plaid', {
      body: {
        public_token: publicToken,
        institution: { institution_id: metadata.institution.id },
        accounts: metadata.accounts,
      },
    });

  // `void` drops the return value of `reset`, so the hook hands nothing to the test runner.
  beforeEach(() => void sandbox.control.reset({ division: kc }));

  test('rejects a repeated request to add linked bank accounts', async () => {
    // This choice yields two accounts with different owners. The one in the customer's own name is
    // verified at once, while the other stays unconfirmed.
    const linkResult = (await submitChoice('names'))!;
    const { accounts } = (await addLinkedAccounts(linkResult)).body;
    expect(accounts).toMatchObject([
      { account_id: 10, status: 'e_verified', party: { full_name: 'Alex Morgan' } },
      { account_id: 11, status: 'unconfirmed', party: { full_name: 'Robin Morgan' } },
    ]);
    expect((await addLinkedAccounts(linkResult)).body.code).toBe(1005);
    const hidden = (await addLinkedAccounts((await submitChoice('hidden'))!)).body.accounts[0]!;
    expect(hidden).toMatchObject({ institution_id: 'ins_56' });
    // The number on file may end in other digits than the mask that the customer knows, so code
    // must not derive one from the other.
    expect(hidden.account_number.endsWith(hidden.mask!)).toBe(false);
    expect((await addLinkedAccounts((await submitChoice('none'))!)).body.accounts).toEqual([]);
  });

  test('reports why no bank accounts were linked', async () => {
    // Here the linking page itself succeeds and the error appears only when the accounts are
    // added. The two choices below end on the page, so there is nothing to add.
    expect((await addLinkedAccounts((await submitChoice('noAccounts'))!)).body).toMatchObject({
      code: 1201,
      message_params: { error_code: 'NO_AUTH_ACCOUNTS' },
    });
    expect(await submitChoice('close')).toMatchObject({ outcome: 'exit', error: null });
    expect(await submitChoice('fail')).toMatchObject({ outcome: 'exit', error: { errorType: 'INSTITUTION_ERROR' } });
  });

  test('accepts each bank-linking token only once', async () => {
    const { link_token: token } = await requestLinkToken();
    expect(await submitChoice('one', token)).toBeDefined();
    // The second use of the token produces a page without a message for the app.
    expect(await submitChoice('one', token)).toBeUndefined();
    // A token can also be requested for an existing bank login. Sample account 8 has `item-8`,
    // while no account has `item-9`.
    expect((await requestLinkToken({ item_id: 'item-8' })).link_token).toBeDefined();
    expect((await requestLinkToken({ item_id: 'item-9' })).code).toBe(1004);
    // This division has no sample account 8 because Plaid is not enabled there, and a link token
    // is refused as well.
    sandbox.control.reset({ division: kel });
    expect((await requestLinkToken()).code).toBe(1004);
  });
});
