/*
 * Checks the transfer rules as plain functions, without rendering the page. The first part covers
 * how much can be transferred and which amounts are refused, the second when the form can be
 * confirmed. The second part starts from conditions that pass and overrides one of them per case,
 * so a failure points to a single rule.
 */
import { type FundingTradingAccount, TradingAccountDiscriminator } from '../../core/accounts/FundingTradingAccount';
import { canConfirmTransfer, getTransferableAmount, validateTransferAmount } from './transferRules';
import { initialState, type TransferState } from './transferState';

/**
 * The cast allows a partial account, so a rule that starts reading another field needs that field
 * added here.
 */
const account = (changes: Partial<FundingTradingAccount>) =>
  ({ currency: 'USD', balance: '500', margin_avail: '100.30', ...changes }) as FundingTradingAccount;

// Each row ends with the largest amount that passes and a slightly larger one that fails. The
// pending deposit is subtracted: 100.30 - 50.10 = 50.20. Fractions are cut off, not rounded up:
// 100.309 becomes 100.30, and 100.30 in yen becomes 100. The crypto account uses its balance of
// 500 instead of the margin.
test.each([
  ['an account with a pending instant deposit', { ach_advances_pending: '50.10' }, 50.2, 50.21],
  ['an account with a fraction of a cent', { margin_avail: '100.309' }, 100.3, 100.31],
  ['an account in yen', { currency: 'JPY' }, 100, 100.1],
  ['a crypto account', { discriminator: TradingAccountDiscriminator.CRYPTO }, 500, 500.01],
])('calculates how much money can be transferred from %s', (_name, changes, passes, fails) => {
  const available = getTransferableAmount(account(changes));
  expect(validateTransferAmount(passes, available)).toBeUndefined();
  expect(validateTransferAmount(fails, available)).toBe('incorrect');
});

test('rejects any transfer amount while the available margin is unknown', () => {
  // An unknown margin gives undefined instead of zero, and the validation reports that before it
  // looks at the amount.
  const available = getTransferableAmount(account({ margin_avail: undefined }));
  expect(validateTransferAmount(1, available)).toBe('notAvailable');
});

const createQuote = (destination_amount: string) =>
  ({ transfer_quote_id: 'q', destination_amount }) as TransferState['conversionQuoteDetails'];
/**
 * A complete conversion from USD to EUR. The 9.21 received is well above the minimum of 0.01.
 */
const state: TransferState = {
  ...initialState,
  sourceAccount: account({}),
  destinationAccount: account({ currency: 'EUR' }),
  amount: 10,
  conversionQuoteDetails: createQuote('9.21'),
};
const yenAccount = account({ currency: 'JPY' });
const confirmConditions = { typed: 10, state, isQuoteLoading: false, blocked: false, payment: 'idle' } as const;

test.each([
  ['the form is complete', {}],
  ['the last payment was refused', { payment: 'refused' }],
  [
    'both accounts have the same currency',
    { state: { ...state, destinationAccount: account({}), conversionQuoteDetails: null } },
  ],
] as const)('lets the user confirm a transfer if %s', (_name, change) => {
  expect(canConfirmTransfer({ ...confirmConditions, ...change })).toBe(true);
});

// The last case shows that the minimum depends on the destination currency: 0.9 would be enough in
// euros, but yen need at least 1.
test.each([
  ['a payment is being sent', { payment: 'sending' }],
  ['the outcome of the payment is unknown', { payment: 'unknown' }],
  ['the field shows another amount', { typed: 100 }],
  ['the quote is loading', { isQuoteLoading: true }],
  ['a server message blocks it', { blocked: true }],
  ['there is no quote', { state: { ...state, conversionQuoteDetails: null } }],
  ['the converted amount would be too low', { state: { ...state, conversionQuoteDetails: createQuote('0.00') } }],
  [
    'the converted amount would be less than one yen',
    { state: { ...state, destinationAccount: yenAccount, conversionQuoteDetails: createQuote('0.9') } },
  ],
] as const)('does not let the user confirm a transfer if %s', (_name, change) => {
  expect(canConfirmTransfer({ ...confirmConditions, ...change })).toBe(false);
});
