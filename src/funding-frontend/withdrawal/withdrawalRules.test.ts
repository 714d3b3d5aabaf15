/*
 * Table-driven tests for the withdrawal rules: how much can be withdrawn, which cards, accounts
 * and methods are offered, what request is built, and which step the reducer opens. Most cases
 * start from one default account and override only the fields under test. The reducer tests replay
 * a list of actions from a state in which an account and a method are already selected, then
 * compare the resulting step.
 */
import Big from 'big.js';
import { type FundingTradingAccount } from '../core/accounts/FundingTradingAccount';
import { type TransferMethodConfig } from '../payment-methods/methods/TransferMethodConfig';
import { type WithdrawalCard } from './methods/WithdrawalDraft';
import { withdrawalMethod } from './methods/withdrawalMethods';
import {
  calculateAvailableWithdrawalAmount,
  getWithdrawableAmount,
  validateWithdrawalAmount,
} from './rules/availableAmount';
import { checkCardVerified, filterCards, filterNuveiAccounts } from '../payment-methods/card-payment/cardRules';
import {
  checkIsContinueButtonEnabled,
  getOfferedWithdrawalMethods,
  getSelectedTradingAccount,
} from './rules/parameterRules';
import { validateEmailAddress } from './rules/validateEmailAddress';
import { initialState, reducer, type WithdrawalAction, type WithdrawalState } from './state/withdrawalState';

/**
 * The internal `account_id` and the `display_account_id` differ on purpose, so a test can tell
 * which one the code used. The cast lets the object omit the other account fields.
 */
const account = (more: Partial<FundingTradingAccount> = {}) =>
  ({
    account_id: 1,
    display_account_id: '7100001',
    currency: 'USD',
    balance: '1000',
    margin_avail: '1000',
    ...more,
  }) as FundingTradingAccount;
/**
 * Spread into `account` to get a crypto account. This one field changes the withdrawable amount,
 * the offered methods and the Braintree request.
 */
const crypto = { discriminator: 'torvek_mt5_paxos' } as const;

// Pending sums come off the lower of the account's own limit and the available amount: with a
// margin of 100, 120 available and 10 pending, 100 - 10 = 90 remains. The crypto row keeps the
// default margin of 1000 and gives 80 - 10 - 5 = 65. Fractions are cut off rather than rounded, to
// two decimals for dollars and none for yen.
test.each<[string, Partial<FundingTradingAccount>, number, string]>([
  ['pending funds', { ach_advances_pending: '100.10', ach_in_flight_balance: '50.05' }, 1000, '849.85'],
  ['a sum that would have rounding errors', { margin_avail: '100', ach_advances_pending: '35.21' }, 100, '64.79'],
  ['a fraction of a cent', { margin_avail: '100.129' }, 100.129, '100.12'],
  ['yen', { currency: 'JPY', margin_avail: '1500.9' }, 1500.9, '1500'],
  ['a margin below the available amount', { margin_avail: '100', ach_advances_pending: '10' }, 120, '90'],
  ['a crypto account', { ...crypto, balance: '100', ach_advances_pending: '10', ach_in_flight_balance: '5' }, 80, '65'],
  ['a margin that is entirely pending', { margin_avail: '100', ach_advances_pending: '100' }, 100, '0'],
])('calculates the withdrawable amount for %s', (_, more, available, expected) => {
  // `toFixed()` without an argument gives plain notation without padding, so the strings must
  // match digit for digit.
  expect(getWithdrawableAmount(account(more), new Big(available)).toFixed()).toBe(expected);
});

// The lower of the two values wins, but never less than zero. A cap that is missing or isn't a
// number is ignored, whereas a cap of 0 is a real limit and blocks the withdrawal.
test.each([
  [500, '200.50', '200.5'],
  [500, undefined, '500'],
  [500, 'none', '500'],
  [-20, 100, '0'],
  [500, 0, '0'],
])(
  'with %d in the account and a maximum of %s for the destination, allows a withdrawal of %s',
  (funds, cap, expected) => {
    expect(calculateAvailableWithdrawalAmount(new Big(funds), cap).toFixed()).toBe(expected);
  },
);

// Both limits are inclusive: exactly 849.85 and exactly the fee of 20 pass, while one cent beyond
// either fails. An amount of 0 is also below the fee, yet reports `incorrect`, so that check has
// to come first.
test.each([
  ['849.85', undefined],
  ['849.86', 'incorrect'],
  ['0', 'incorrect'],
  ['19.99', 'lowerThanFee'],
  ['20', undefined],
])('validates a withdrawal of %s with 849.85 available and a fee of 20 (expected error: %s)', (amount, error) => {
  expect(validateWithdrawalAmount(new Big(amount), new Big('849.85'), 20)).toBe(error);
  // With nothing available, the amount no longer matters: even 0 and 849.86 give `notAvailable`
  // instead of their own errors.
  expect(validateWithdrawalAmount(new Big(amount), new Big(0), 20)).toBe('notAvailable');
});

test('offers each confirmed card only once for a withdrawal', () => {
  const card = (account_id: number, more: Partial<WithdrawalCard> = {}): WithdrawalCard => ({
    account_id,
    card_number: '5555 **** **** 4444',
    card_type: 'master',
    expiry_date: '11/2029',
    status: 'confirmed',
    currency: 'USD',
    ...more,
  });
  // All five share a card number. Account 3 belongs only to the Nuvei list, 9 has the wrong
  // currency and 10 isn't confirmed. Account 5 survives beside 8 because its card type differs.
  // The expected order, 8 before 5, is part of the check.
  const cards = [
    card(3, { option_id: 'a' }),
    card(5, { card_type: 'visa' }),
    card(8, { option_id: '' }),
    card(9, { currency: 'EUR' }),
    card(10, { status: 'unconfirmed' }),
  ];
  const ids = (list: WithdrawalCard[]) => list.map(({ account_id }) => account_id);
  expect(ids(filterCards(cards, 'USD'))).toEqual([8, 5]);
  expect(ids(filterNuveiAccounts(cards, 'USD'))).toEqual([3]);
  const profile = (status: string) => ({ card_profile_id: 1, first_six_digits: '4', last_four_digits: '4444', status });
  // The profile matches through its last four digits, although its first digits don't fit the
  // card. One confirmed profile is enough, even after an unconfirmed one.
  expect(checkCardVerified(card(1), [profile('unconfirmed')])).toBe(false);
  expect(checkCardVerified(card(1), [profile('unconfirmed'), profile('confirmed')])).toBe(true);
});

// A missing address counts as valid, so requiring one is up to the caller. The last row shows that
// the whole text must match, not just its beginning.
test.each([
  [undefined, true],
  ['', false],
  ['x@y.c', false],
  ['x@y.co', true],
  ['a.b@c-d.example', true],
  ['a..b@c.example', false],
  ['"a b"@c.example', true],
  ['x@[127.0.0.1]', true],
  ['x@y.co z', false],
])('checks whether %s is a valid e-mail address for a withdrawal', (text, isValid) => {
  expect(validateEmailAddress(text)).toBe(isValid);
});

const flags = { isCryptoDepositEnabled: true, isCryptoWithdrawalEnabled: true, isCryptoTransferEnabled: true };

test('for a withdrawal, preselects the account specified in the URL', () => {
  const accounts = [1, 2, 3].map((id) => account({ account_id: id, display_account_id: `710000${id}` }));
  // Only the balance is emptied; the margin stays at 1000. The account is then skipped even when
  // it is asked for by name.
  accounts[0]!.balance = '0';
  const first = (inRoute?: string, named?: number | string) =>
    getSelectedTradingAccount(accounts, flags, inRoute, named)?.account_id;
  // The account in the route wins, then the named one, then the first with a balance. In the third
  // call, the route points to the empty account 1, so the named account 3 is used.
  expect([first(), first('7100003'), first('7100001', '7100003'), first(undefined, 1)]).toEqual([2, 3, 3, 2]);
  expect(getSelectedTradingAccount([accounts[0]!], flags)).toBeNull();
});

const methods = (...names: string[]) => names.map((method) => ({ method }) as TransferMethodConfig);

test('offers domestic bank transfers only in divisions that distinguish them from international ones', () => {
  // Neither bank transfer variant has an entry here. Their availability has to be derived from
  // `wire`, which they replace once the division has domestic data.
  const all = { wire: { USD: {}, EUR: {} }, braintree: { USD: {} }, credit_card: { USD: {} } };
  const list = methods('braintree', 'credit_card', 'wire', 'domestic_bank_transfer', 'international_bank_transfer');
  const config = { paymentMethods: { wire: { domesticData: { isEnabled: true, EUR: ['DE'] } } } };
  const offered = (more: Partial<FundingTradingAccount>, division = {}) =>
    getOfferedWithdrawalMethods(all, list, account(more), division).map(({ method }) => method);
  expect(offered({})).toEqual(['braintree', 'wire']);
  expect(offered(crypto)).toEqual(['wire']);
  // The domestic data lists no countries for USD, so only the international variant appears. EUR
  // has a list and gets both, but loses Braintree, which is configured for USD only.
  expect(offered({}, config)).toEqual(['braintree', 'international_bank_transfer']);
  expect(offered({ currency: 'EUR' }, config)).toEqual(['domestic_bank_transfer', 'international_bank_transfer']);
  expect(offered({ currency: 'CHF' })).toEqual([]);
});

/**
 * A bank account id of 0 stands for a new bank account, and null for none selected, so the two
 * must not be treated alike.
 */
const canContinue = (method: string, bankAccountId: number | null, selectedAccountConfirmed = true) =>
  checkIsContinueButtonEnabled({
    ...initialState.withdrawalDetails,
    selectedAccount: account(),
    selectedAccountConfirmed,
    selectedPaymentMethod: methods(method)[0]!,
    selectedBankAccount: bankAccountId === null ? null : ({ account_id: bankAccountId } as never),
  });

test.each([
  ['a wire transfer to a new bank account', 'wire', 0],
  ['a FAST transfer to an existing bank account', 'dbs_fast', 5],
  ['a cheque', 'check', null],
])('enables the "Continue" button for %s', (_name, method, bankAccountId) => {
  expect(canContinue(method, bankAccountId)).toBe(true);
  expect(canContinue(method, bankAccountId, false)).toBe(true);
});

test.each([
  ['a wire transfer without a bank account', 'wire', null],
  ['a FAST transfer to a new bank account', 'dbs_fast', 0],
])('does not enable the "Continue" button for %s', (_name, method, bankAccountId) => {
  expect(canContinue(method, bankAccountId)).toBe(false);
  // While the trading account is unconfirmed, the missing or unsuitable bank account doesn't block
  // the button.
  expect(canContinue(method, bankAccountId, false)).toBe(true);
});

const applyActions = (method: string, ...actions: WithdrawalAction[]) =>
  actions.reduce<WithdrawalState>(reducer, {
    ...initialState,
    withdrawalDetails: {
      ...initialState.withdrawalDetails,
      selectedAccount: account(),
      selectedPaymentMethod: methods(method)[0]!,
    },
  });
const startPayment = { type: 'GO_TO_PAYMENT' } as const;
const paypal = { id: 0, email: 'x@y.co' };
const confirm = { type: 'CONFIRM_AMOUNT', payload: { amount: 50, fee: 1 } } as const;
const card = { account_id: 3 } as WithdrawalCard;
const selectCard = { type: 'SET_CHOICE', payload: { card } } as const;

// The source is normally the internal id as a string. Only Braintree with a crypto account sends
// the display id, as `account_login`. The card's id stays a number.
test.each([
  ['card_refund', {}, 'api/v1/card_refund/withdrawal', { id: '7' }],
  ['spreedly', crypto, 'api/v1/spreedly/withdrawal', { id: '7' }],
  ['braintree', {}, 'api/v2/braintree/withdrawals', { id: '7' }],
  ['braintree', crypto, 'api/v2/braintree/withdrawals', { account_login: '7100007' }],
] as const)('builds the request for a %s withdrawal (account fields: %j)', (method, kind, path, source) => {
  const from = account({ ...kind, account_id: 7, display_account_id: '7100007' });
  const withdrawal = { account: from, method: methods(method)[0]!, card, amount: 12.5, fee: 0 };
  expect(withdrawalMethod(method).buildRequest(withdrawal)).toEqual({
    path,
    body: { amount: '12.5', currency: 'USD', destination_account: { id: 3 }, source_account: source },
  });
});

// Going back from the confirmation drops the chosen card but keeps the PayPal account and fee,
// without the amount of 50. An action that doesn't fit the current step leaves it unchanged.
test.each<[string, string, WithdrawalAction[], object | null]>([
  ['the user continues with a wire transfer', 'wire', [startPayment], { name: 'ownership' }],
  ['the user continues with FAST', 'dbs_fast', [startPayment], { name: 'details', choice: {} }],
  [
    'the user returns from the confirmation of a card withdrawal',
    'nuvei',
    [startPayment, selectCard, confirm, { type: 'BACK_TO_DETAILS' }],
    { name: 'details', choice: {} },
  ],
  [
    'the user returns from the confirmation of a PayPal withdrawal',
    'paypal',
    [startPayment, { ...confirm, payload: { ...confirm.payload, paypal } }, { type: 'BACK_TO_DETAILS' }],
    { name: 'details', choice: { paypal, fee: 1 } },
  ],
  [
    'the user returns from the card verification without a scan',
    'nuvei',
    [startPayment, selectCard, { type: 'SHOW_VERIFY_CARD' }, { type: 'SHOW_CARD_DETAILS' }],
    { name: 'details', choice: { card, hasScanBanner: false } },
  ],
  [
    'an action belongs to another step',
    'check',
    [startPayment, { type: 'SHOW_SUMMARY', payload: '1' }],
    { name: 'details', choice: {} },
  ],
])('opens the right step of a withdrawal when %s', (_, method, actions, step) => {
  expect(applyActions(method, ...actions).methodStep).toEqual(step);
});

test('keeps the selected withdrawal method when the user goes back, unless the outcome is unknown', () => {
  const back = { type: 'GO_TO_INIT_PARAMS' } as const;
  const state = applyActions('check', startPayment, confirm, back);
  expect(state.withdrawalDetails.selectedPaymentMethod?.method).toBe('check');
  expect(state).toMatchObject({ methodStep: null, withdrawalDetails: { withdrawalFlowStep: 'INIT' } });
  // `toBe` requires the very same object, so after an unknown outcome nothing of the earlier
  // withdrawal may survive, including the selected method.
  expect(applyActions('check', startPayment, confirm, { type: 'OUTCOME_UNKNOWN' }, back)).toBe(initialState);
});
