/*
 * Tests the rules that decide what a user can pick when moving money: which trading accounts, bank
 * accounts and payment methods are available, in which order, and which one is preselected. It
 * also covers the wording of processing times and the path built from the user's details. The
 * fixtures hold just the fields a rule reads and are cast to the full types, so a rule that starts
 * reading another field may need that field added here.
 */
import { type BankAccount } from '../bank-accounts/records/bankAccount';
import { type FundingTradingAccount } from '../core/accounts/FundingTradingAccount';
import { getAccountDisabledMessage, getSelectedAccount } from './accounts/accountChecks';
import { depositAccountOptions, getUsableBankAccount, withdrawAccountOptions } from './bank-choice/bankAccountOptions';
import { getAllowedPaymentMethods, getInitialPaymentMethodIndex } from './methods/allowedMethods';
import { formatDuration } from './methods/durations';
import { type TransferMethodConfig } from './methods/TransferMethodConfig';
import { buildUrlConfigParameters } from './methods/usePaymentMethods';

const all = { isCryptoDepositEnabled: true, isCryptoWithdrawalEnabled: true, isCryptoTransferEnabled: true };
const none = { isCryptoDepositEnabled: false, isCryptoWithdrawalEnabled: false, isCryptoTransferEnabled: false };
/**
 * The defaults describe an account that is available: unlocked, with a balance of 100 and no
 * pending advance. Each case overrides only what it is about.
 */
const createAccount = (more: Partial<FundingTradingAccount> = {}) =>
  ({ account_id: 1, display_account_id: '7100001', balance: '100', ...more }) as FundingTradingAccount;
const crypto = { discriminator: 'torvek_mt5_paxos' } as const;

// The flags are typed as a plain object so that a case can pass `{}`, the state before the
// rollouts have loaded. An expected null means that the account is available. The first two cases
// fix the precedence: a suspended crypto deposit is reported before a locked account.
test.each<
  [string, Partial<FundingTradingAccount>, Parameters<typeof getAccountDisabledMessage>[1], object, string | null]
>([
  [
    'locked crypto account while crypto deposits are disabled',
    { ...crypto, locked: true },
    'deposit',
    { ...all, isCryptoDepositEnabled: false },
    'Deposits to Paxos accounts temporarily suspended',
  ],
  [
    'locked crypto account while crypto deposits are enabled',
    { ...crypto, locked: true },
    'deposit',
    all,
    'subaccount is locked',
  ],
  ['crypto account before the rollouts have been loaded', crypto, 'deposit', {}, 'Please wait'],
  ['transfer from a crypto account', crypto, 'transferSource', none, null],
  [
    'withdrawal from a crypto account',
    crypto,
    'withdrawal',
    { ...all, isCryptoWithdrawalEnabled: false },
    'Coming Soon. Only Transfer available for this account',
  ],
  [
    'transfer to a crypto account',
    crypto,
    'transferDestination',
    { ...all, isCryptoTransferEnabled: false },
    'Transfers to Paxos accounts temporarily suspended',
  ],
  [
    'withdrawal when the whole balance was credited in advance',
    { ach_advances_pending: '100' },
    'withdrawal',
    all,
    'temporarily unavailable until Instant ACH deposits are settled',
  ],
  [
    'withdrawal when the balance exceeds the advance',
    { ach_advances_pending: '100', balance: '100.01' },
    'withdrawal',
    all,
    null,
  ],
  ['transfer from an empty account', { balance: '0' }, 'transferSource', all, 'insufficient funds'],
  ['deposit to an empty account', { balance: '' }, 'deposit', all, null],
])('for a %s, explains whether and why the account is unavailable', (_, more, type, flags, expected) => {
  expect(getAccountDisabledMessage(createAccount(more), type, flags as typeof all)?.defaultMessage ?? null).toBe(
    expected,
  );
});

test('preselects the first account that can receive deposits if the initial account cannot', () => {
  const accounts = [
    createAccount({ locked: true }),
    createAccount({ account_id: 2 }),
    createAccount({ account_id: 3 }),
  ];
  // Account 3 can receive deposits, so the requested ID is honoured. Account 1 is locked, so the
  // next line falls back to 2, the first available one.
  expect(getSelectedAccount(accounts, null, all, 3)?.account_id).toBe(3);
  expect(getSelectedAccount(accounts, null, all, 1)?.account_id).toBe(2);
  // An account that is already selected is kept, although it is locked and another ID is
  // requested.
  expect(getSelectedAccount(accounts, accounts[0], all, 3)).toBe(accounts[0]);
  expect(getSelectedAccount([accounts[0]!], null, all)).toBeNull();
  const cryptoAccount = createAccount({ ...crypto, account_id: 4 });
  // Account 4 is the crypto account, so whether it can be preselected depends on the flags.
  const getInitialAccount = (flags: object, initialId?: number) =>
    getSelectedAccount([...accounts, cryptoAccount], null, flags, initialId);
  // While the rollouts are unknown, a request for the crypto account gives null instead of jumping
  // to another account. Once crypto deposits are known to be disabled, the same request falls back
  // to account 2.
  expect([
    getInitialAccount({}, 4),
    getInitialAccount({})?.account_id,
    getInitialAccount(none, 4)?.account_id,
    getInitialAccount(all, 4),
  ]).toEqual([null, 2, 2, cryptoAccount]);
});

const createBankAccount = (account_id: number, more: Partial<BankAccount> = {}) =>
  ({ account_id, currency: 'USD', status: 'confirmed', ...more }) as BankAccount;
/**
 * Writes a disabled account as a negative ID, so that one array shows both order and availability:
 * `[9, -7]` means that 9 is usable and 7 is disabled.
 */
const toSignedAccountIds = (options: ReturnType<typeof depositAccountOptions>) =>
  options.map(({ value, disabled }) => (disabled ? -value.account_id : value.account_id));

test('lists usable bank accounts before disabled ones', () => {
  const accounts = [
    createBankAccount(3, { status: 'disabled' }),
    createBankAccount(5),
    createBankAccount(7, { currency: 'EUR' }),
    createBankAccount(9, { status: 'unconfirmed' }),
  ];
  const options = depositAccountOptions(accounts, 'USD');
  // Within each group the order is the reverse of the input. The unconfirmed account 9 counts as
  // usable for a deposit, whereas 7 has the wrong currency and 3 is disabled.
  expect(toSignedAccountIds(options)).toEqual([9, 5, -7, -3]);
  // No ID selects nothing. The unknown ID 12 and the disabled account 3 both fall back to the
  // confirmed account 5, not to 9, which is listed first but unconfirmed.
  expect([undefined, 9, 12, 3].map((id) => getUsableBankAccount(options, id)?.account_id)).toEqual([
    undefined,
    9,
    5,
    5,
  ]);
  expect(getUsableBankAccount(depositAccountOptions(accounts, 'GBP'), 9)).toBeUndefined();
});

test('disables bank accounts that the selected payment method does not support', () => {
  const aba = { identifier_type: 'aba', bank_type: 'known' };
  const accounts = [
    createBankAccount(1, { expiry_date: '2001-01-01', bank: aba }),
    createBankAccount(2, { bank: { ...aba, bank_type: 'custom' } }),
    createBankAccount(3, { broker_bank_account: { bank: aba } }),
    createBankAccount(4, { bank: { identifier: 'testsgsg', address: { country_code: 'US' } } }),
    createBankAccount(5, { bank: { identifier: 'TESTSGSG', address: { country_code: 'SG' } }, status: 'unconfirmed' }),
  ];
  // `domesticData` lists countries by currency: a USD wire to a bank in the US counts as domestic.
  const config = {
    paymentMethods: { dbsFast: { participatingBanks: ['TESTSGSG'] }, wire: { domesticData: { USD: ['US'] } } },
  };
  // Without a payment method, just the expired account 1 is disabled.
  expect(toSignedAccountIds(depositAccountOptions(accounts, 'USD'))).toEqual([5, 4, 3, 2, -1]);
  // ACH needs a known bank with an ABA identifier, which account 3 has on its broker bank account.
  // Account 2 fails because its bank is custom. The expiry date of account 1 doesn't matter here.
  expect(toSignedAccountIds(depositAccountOptions(accounts, 'USD', 'deposit-ach'))).toEqual([3, 1, -5, -4, -2]);
  // The bank identifier is compared regardless of case, so `testsgsg` of account 4 matches.
  // Account 5 has the same identifier but is unconfirmed, and it is disabled.
  expect(toSignedAccountIds(withdrawAccountOptions(accounts, 'USD', config, 'dbs_fast'))).toEqual([4, -5, -3, -2, -1]);
  expect(toSignedAccountIds(withdrawAccountOptions(accounts, 'USD', config, 'domestic_bank_transfer'))).toEqual([
    4, -5, -3, -2, -1,
  ]);
  // The counterpart of the domestic case: account 4 is excluded because its USD wire would be
  // domestic, while the other four are offered, including the unconfirmed and the expired one.
  expect(toSignedAccountIds(withdrawAccountOptions(accounts, 'USD', config, 'international_bank_transfer'))).toEqual([
    5, 3, 2, 1, -4,
  ]);
});

test("lists only the payment methods for the account's currency", () => {
  const list = ['payflow_ach', 'wire', 'paypal', 'check'].map((method) => ({ method }) as TransferMethodConfig);
  const offered = { paypal: { EUR: {} }, wire: { EUR: { maximum_amount: 5 }, USD: {} }, payflow_ach: { USD: {} } };
  // The result follows the order of `list`, not of `offered`, so wire precedes PayPal.
  // `payflow_ach` is dropped because it has no EUR entry, and `check` because it isn't offered at
  // all.
  const euros = getAllowedPaymentMethods(offered, list, 'EUR');
  expect(euros.map(({ method, maxDepositAmount }) => [method, maxDepositAmount])).toEqual([
    ['wire', 5],
    ['paypal', undefined],
  ]);
  expect(getAllowedPaymentMethods(offered, list, undefined)).toEqual([]);
  expect(getInitialPaymentMethodIndex(null, list)).toBe(0);
  expect(getInitialPaymentMethodIndex({ method: 'check' }, list)).toBe(3);
  // A check is not preselected by itself, even as the sole method, but the line above shows that
  // an earlier choice of it is restored.
  expect(getInitialPaymentMethodIndex(null, list.slice(3))).toBe(-1);
});

test('formats the processing times of payment methods', () => {
  // Fills placeholders such as `{max}` directly in the default message, so the test needs no
  // translations.
  const lang = (({ defaultMessage }: { defaultMessage: string }, values: Record<string, unknown> = {}) =>
    defaultMessage.replace(/\{(\w+)\}/g, (_, name: string) => String(values[name]))) as never;
  // A range without a maximum and a value that isn't a duration both give `Unknown` instead of
  // throwing.
  const words = [-2, 1, 2, { max: 5 }, { min: 1, max: 3 }, { min: 1 }, 'soon'].map((value) =>
    formatDuration(lang, value),
  );
  expect(words).toEqual([
    'Instant',
    '1 business day',
    '2 business day(s)',
    'Up to 5 business day(s)',
    '1-3 business days',
    'Unknown',
    'Unknown',
  ]);
});

test('skips missing user details when building a request path', () => {
  const addresses = [{ country_code: 'FR' }, { address_type: 'Primary', country_code: 'DE' }];
  const user = { one_id: 42, username: 'j/doe', division_id: 1, is_9vr: false, entity_type: 'individual', addresses };
  // The primary address wins over the first one, hence DE and not FR. The slash in the username is
  // encoded so that it can't split the path.
  expect(buildUrlConfigParameters(user)).toBe('42/j%2Fdoe/corporate/DE/false/individual');
  // No division has the ID 13, so its segment disappears, and the user's own country code takes
  // precedence over the address.
  expect(buildUrlConfigParameters({ ...user, division_id: 13, country_code: 'US' })).toBe(
    '42/j%2Fdoe/US/false/individual',
  );
});
