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
  ['a short number', { account_number: '123' }, '****123'],
  [
    'the broker’s number if the account’s own is empty',
    { account_number: '', account_number_with_broker: '77712' },
    '****7712',
  ],
  ['a missing number', {}, ''],
  [
    'a number that the bank replaces',
    { institution_id: 'ins_56', account_number: '99990000', mask: '4321' },
    '****4321',
  ],
])('masks %s', (_name, fields, shown) => expect(getMaskedBankAccountNumber(createAccount(fields))).toBe(shown));

test('names an account after its bank, or after the bank in the broker’s records', () => {
  const number = { account_number: '5550100009' };
  const brokerBank = { broker_bank_account: { bank: { name: 'Harbour Trust' } } };
  expect(getBankAccountDisplayName(createAccount({ ...number, ...brokerBank }))).toBe('Harbour Trust ****0009 USD');
  expect(getBankAccountDisplayName(createAccount({ ...number, ...brokerBank, bank: { name: 'Elbe Bank' } }))).toBe(
    'Elbe Bank ****0009 USD',
  );
});

test('picks the first unconfirmed account, and sorts accounts from newest to oldest', () => {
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
  ['a routing number with a wrong check digit', isValidAbaNumber('000067895'), false],
  ['a routing number with eight digits', isValidAbaNumber('00006789'), false],
  ['a routing number with a letter', isValidAbaNumber('00006789A'), false],
  ['a SWIFT code of the country', isValidSwift('ROYCCAT2CIC', canada), true],
  ['a SWIFT code in lower case', isValidSwift('royccat2cic', canada), false],
  ['a SWIFT code with nine characters', isValidSwift('ROYCCAT2C', canada), false],
  ['a SWIFT code without a country', isValidSwift('ROYCCAT2CIC'), false],
  ['a sort code', isValidSortCode('183464'), true],
  ['a sort code with a space', isValidSortCode('18 464'), false],
  ['a Canadian branch', isValidCanadianBranchCode('7'), true],
  ['a Canadian branch with six digits', isValidCanadianBranchCode('123456'), false],
  ['"None None" as an empty address', isEmptyBankData('None None'), true],
  ['"None" as an empty address', isEmptyBankData('None'), false],
  ['FAST as a bank transfer for deposits', checkIsDepositMethodBankTransferType('dbs_fast'), false],
  ['FAST as a bank transfer for withdrawals', checkIsWithdrawalMethodBankTransferType('dbs_fast'), true],
])('accepts %s: %s', (_name, actual, expected) => expect(actual).toBe(expected));
