import { type BankAccount } from './bankAccount';
import {
  checkIsDepositMethodBankTransferType,
  checkIsWithdrawalMethodBankTransferType,
  getBankAccountDisplayName,
  getFirstOrUnconfirmedBankAccount,
  getMaskedBankAccountNumber,
  sortBankAccountsById,
} from './bankAccountRules';
import {
  isEmptyBankData,
  isValidAbaNumber,
  isValidCanadianBranchCode,
  isValidSortCode,
  isValidSwift,
} from './validators';

const createAccount = (fields: Partial<BankAccount> = {}): BankAccount => ({
  account_id: 1,
  status: 'confirmed',
  currency: 'USD',
  ...fields,
});

test.each<[string, Partial<BankAccount>, string]>([
  ['a long number', { account_number: '55510009' }, '****0009'],
  ['a short one', { account_number: '123' }, '****123'],
  [
    'the broker’s number in place of an empty one',
    { account_number: '', account_number_with_broker: '77712' },
    '****7712',
  ],
  ['none', {}, ''],
  ['one that the bank hides', { institution_id: 'ins_56', account_number: '99990000', mask: '4321' }, '****4321'],
])('%s is shown as people may see it', (_name, fields, shown) =>
  expect(getMaskedBankAccountNumber(createAccount(fields))).toBe(shown),
);

test('an account is named after its bank, else after the bank that the broker knows', () => {
  const number = { account_number: '5550100009' };
  const brokerBank = { broker_bank_account: { bank: { name: 'Harbour Trust' } } };
  expect(getBankAccountDisplayName(createAccount({ ...number, ...brokerBank }))).toBe('Harbour Trust ****0009 USD');
  expect(getBankAccountDisplayName(createAccount({ ...number, ...brokerBank, bank: { name: 'Elbe Bank' } }))).toBe(
    'Elbe Bank ****0009 USD',
  );
});

test('the account that needs the user comes first', () => {
  const pickAccount = (...statuses: BankAccount['status'][]) =>
    getFirstOrUnconfirmedBankAccount(statuses.map((status, index) => createAccount({ account_id: index, status })));
  expect(pickAccount('confirmed', 'unconfirmed', 'unconfirmed')?.account_id).toBe(1);
  expect(pickAccount('confirmed', 'disabled')?.account_id).toBe(0);
  expect([pickAccount(), getFirstOrUnconfirmedBankAccount(undefined)]).toEqual([undefined, null]);

  const list = [3, 10, 7].map((account_id) => createAccount({ account_id }));
  sortBankAccountsById(list);
  expect(list.map(({ account_id }) => account_id)).toEqual([10, 7, 3]);
});

const canada = { cc2: 'CA', name: 'Canada' };

test.each<[string, boolean, boolean]>([
  ['a routing number', isValidAbaNumber('000067894'), true],
  ['one with another last digit', isValidAbaNumber('000067895'), false],
  ['one of eight digits', isValidAbaNumber('00006789'), false],
  ['one with a letter', isValidAbaNumber('00006789A'), false],
  ['a SWIFT code of the country', isValidSwift('ROYCCAT2CIC', canada), true],
  ['one in lower case', isValidSwift('royccat2cic', canada), false],
  ['one of nine characters', isValidSwift('ROYCCAT2C', canada), false],
  ['one without a country', isValidSwift('ROYCCAT2CIC'), false],
  ['a sort code', isValidSortCode('183464'), true],
  ['one with a blank', isValidSortCode('18 464'), false],
  ['a Canadian branch', isValidCanadianBranchCode('7'), true],
  ['one of six digits', isValidCanadianBranchCode('123456'), false],
  ['an address that the service lacks', isEmptyBankData('None None'), true],
  ['one that only begins so', isEmptyBankData('None'), false],
  ['a FAST transfer into an account', checkIsDepositMethodBankTransferType('dbs_fast'), false],
  ['a FAST transfer out of it', checkIsWithdrawalMethodBankTransferType('dbs_fast'), true],
])('%s: %s', (_name, actual, expected) => expect(actual).toBe(expected));
