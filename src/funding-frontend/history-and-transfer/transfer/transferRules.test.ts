import { type FundingTradingAccount, TradingAccountDiscriminator } from '../../core/accounts/FundingTradingAccount';
import { canConfirmTransfer, getTransferableAmount, validateTransferAmount } from './transferRules';
import { initialState, type TransferState } from './transferState';

const account = (changes: Partial<FundingTradingAccount>) =>
  ({ currency: 'USD', balance: '500', margin_avail: '100.30', ...changes }) as FundingTradingAccount;

test.each([
  ['an instant deposit is held back', { ach_advances_pending: '50.10' }, 50.2, 50.21],
  ['fractions of the smallest unit are cut', { margin_avail: '100.309' }, 100.3, 100.31],
  ['yen have no decimals', { currency: 'JPY' }, 100, 100.1],
  ['a crypto account gives its balance', { discriminator: TradingAccountDiscriminator.CRYPTO }, 500, 500.01],
])('%s', (_name, changes, passes, fails) => {
  const available = getTransferableAmount(account(changes));
  expect(validateTransferAmount(passes, available)).toBeUndefined();
  expect(validateTransferAmount(fails, available)).toBe('incorrect');
});

test('without a known margin nothing can be transferred', () => {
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
  ['what the form shows is complete', {}, true],
  ['the last payment was refused', { payment: 'refused' }, true],
  ['a payment is on its way', { payment: 'sending' }, false],
  ['nobody knows whether it was paid', { payment: 'unknown' }, false],
  ['the field shows another amount', { typed: 100 }, false],
  ['the quote is being renewed', { isQuoteLoading: true }, false],
  ['a message forbids it', { blocked: true }, false],
  ['there is no quote', { state: { ...state, conversionQuoteDetails: null } }, false],
  ['too little would arrive', { state: { ...state, conversionQuoteDetails: createQuote('0.00') } }, false],
  [
    'less than a yen would arrive',
    { state: { ...state, destinationAccount: yenAccount, conversionQuoteDetails: createQuote('0.9') } },
    false,
  ],
  [
    'one currency needs no quote',
    { state: { ...state, destinationAccount: account({}), conversionQuoteDetails: null } },
    true,
  ],
] as const)('confirming when %s', (_name, change, expected) => {
  expect(canConfirmTransfer({ ...confirmConditions, ...change })).toBe(expected);
});
