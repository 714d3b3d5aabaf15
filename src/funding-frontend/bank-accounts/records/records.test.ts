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
  ['only the broker’s number', { account_number: '', account_number_with_broker: '77712' }, '****7712'],
  ['a missing number', {}, ''],
  ['a tokenised number', { institution_id: 'ins_56', account_number: '99990000', mask: '4321' }, '****4321'],
])('masks the number of a bank account with %s', (_name, fields, shown) =>
  expect(getMaskedBankAccountNumber(createAccount(fields))).toBe(shown),
);

test("displays the bank name from the broker's records if the bank account itself has no bank name", () => {
  const number = { account_number: '5550100009' };
  const brokerBank = { broker_bank_account: { bank: { name: 'Harbour Trust' } } };
  expect(getBankAccountDisplayName(createAccount({ ...number, ...brokerBank }))).toBe('Harbour Trust ****0009 USD');
  expect(getBankAccountDisplayName(createAccount({ ...number, ...brokerBank, bank: { name: 'Elbe Bank' } }))).toBe(
    'Elbe Bank ****0009 USD',
  );
});

test('selects the first unconfirmed bank account if there is one', () => {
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
  ['accepts a routing number', isValidAbaNumber('000067894'), true],
  ['rejects a routing number with a wrong check digit', isValidAbaNumber('000067895'), false],
  ['rejects a routing number with eight digits', isValidAbaNumber('00006789'), false],
  ['rejects a routing number with a letter', isValidAbaNumber('00006789A'), false],
  ['accepts a SWIFT code for the selected country', isValidSwift('ROYCCAT2CIC', canada), true],
  ['rejects a SWIFT code in lower case', isValidSwift('royccat2cic', canada), false],
  ['rejects a SWIFT code with nine characters', isValidSwift('ROYCCAT2C', canada), false],
  ['rejects a SWIFT code if no country is selected', isValidSwift('ROYCCAT2CIC'), false],
  ['accepts a sort code', isValidSortCode('183464'), true],
  ['rejects a sort code with a space', isValidSortCode('18 464'), false],
  ['accepts a Canadian branch code', isValidCanadianBranchCode('7'), true],
  ['rejects a Canadian branch code with six digits', isValidCanadianBranchCode('123456'), false],
  ['treats the address "None None" as empty', isEmptyBankData('None None'), true],
  ['does not treat the address "None" as empty', isEmptyBankData('None'), false],
  ['does not treat FAST as a bank transfer for deposits', checkIsDepositMethodBankTransferType('dbs_fast'), false],
  ['treats FAST as a bank transfer for withdrawals', checkIsWithdrawalMethodBankTransferType('dbs_fast'), true],
])('validates the details of a bank transfer and %s', (_name, actual, expected) => expect(actual).toBe(expected));
