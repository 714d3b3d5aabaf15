import { type FundingTradingAccount, TradingAccountDiscriminator } from '../../core/accounts/FundingTradingAccount';
import { canConfirmTransfer, getTransferableAmount, validateTransferAmount } from './transferRules';
import { initialState, type TransferState } from './transferState';

const account = (changes: Partial<FundingTradingAccount>) =>
  ({ currency: 'USD', balance: '500', margin_avail: '100.30', ...changes }) as FundingTradingAccount;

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
  const available = getTransferableAmount(account({ margin_avail: undefined }));
  expect(validateTransferAmount(1, available)).toBe('notAvailable');
});

const createQuote = (destination_amount: string) =>
  ({ transfer_quote_id: 'q', destination_amount }) as TransferState['conversionQuoteDetails'];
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
  ['the form is complete', {}, true],
  ['the last payment was refused', { payment: 'refused' }, true],
  ['a payment is being sent', { payment: 'sending' }, false],
  ['the outcome of the payment is unknown', { payment: 'unknown' }, false],
  ['the field shows another amount', { typed: 100 }, false],
  ['the quote is loading', { isQuoteLoading: true }, false],
  ['a server message blocks it', { blocked: true }, false],
  ['there is no quote', { state: { ...state, conversionQuoteDetails: null } }, false],
  [
    'the amount that arrives would be too low',
    { state: { ...state, conversionQuoteDetails: createQuote('0.00') } },
    false,
  ],
  [
    'less than a yen would arrive',
    { state: { ...state, destinationAccount: yenAccount, conversionQuoteDetails: createQuote('0.9') } },
    false,
  ],
  [
    'both accounts have the same currency',
    { state: { ...state, destinationAccount: account({}), conversionQuoteDetails: null } },
    true,
  ],
] as const)('decides whether the user can confirm a transfer if %s', (_name, change, expected) => {
  expect(canConfirmTransfer({ ...confirmConditions, ...change })).toBe(expected);
});
