import { TransferMethod } from '../../core/accounts/TransferMethod';
import { isInstitutionWithTokenizedAccounts } from '../bank-link/bankLink';
import { type BankAccount, BankAccountStatus, type Country, INSTANT_VERIFICATION_COUNTRY } from './bankAccount';

export const isConfirmed = (status: string) =>
  status === BankAccountStatus.E_VERIFIED || status === BankAccountStatus.CONFIRMED;

/** Returns the masked number for display, such as "****0009". */
export function getMaskedBankAccountNumber({ institution_id: institution, ...account }: BankAccount) {
  const number = isInstitutionWithTokenizedAccounts(institution)
    ? account.mask
    : account.account_number || account.account_number_with_broker;
  return number ? `****${number.slice(-4)}` : '';
}

export const getBankNameAndAccountNumber = (account: BankAccount) => ({
  bankName: account.bank?.name || account.broker_bank_account?.bank?.name,
  accountNumber: getMaskedBankAccountNumber(account),
});

export function getBankAccountDisplayName(account: BankAccount) {
  const { bankName, accountNumber } = getBankNameAndAccountNumber(account);
  return [bankName, accountNumber, account.currency].filter(Boolean).join(' ');
}

/** Sorts the list in place, newest first. */
export const sortBankAccountsById = (accounts?: BankAccount[] | null) =>
  accounts?.sort((one, other) => other.account_id - one.account_id);

/** Returns the first unconfirmed account, because it needs the user's attention. Falls back to the first account. */
export const getFirstOrUnconfirmedBankAccount = (accounts?: readonly BankAccount[] | null) =>
  accounts ? (accounts.find(({ status }) => status === BankAccountStatus.UNCONFIRMED) ?? accounts[0]) : null;

export const checkIsAvailableBankAccount = (options: readonly { value: BankAccount; disabled?: boolean }[]) =>
  options.some(({ disabled }) => !disabled);

const bankDepositMethods: readonly string[] = [TransferMethod.Wire, TransferMethod.PayflowACH];
const bankWithdrawalMethods: readonly string[] = [
  ...bankDepositMethods,
  TransferMethod.DBSFast,
  TransferMethod.DomesticBankTransfer,
  TransferMethod.InternationalBankTransfer,
];

export const checkIsDepositMethodBankTransferType = (method?: string) => bankDepositMethods.includes(method ?? '');
export const checkIsWithdrawalMethodBankTransferType = (method?: string) =>
  bankWithdrawalMethods.includes(method ?? '');

export const isInstantVerificationAvailable = (country?: Country) => country?.cc2 === INSTANT_VERIFICATION_COUNTRY;
