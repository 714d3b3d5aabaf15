import { message } from '../../translations';

export const BankAccountPageMessages = {
  // Where a language lacks these two messages, the strings below are displayed instead of those in en.json.
  bankAccountPageTitle: message('bankAccountPageTitle.title', 'Bank Accounts'),
  bankAccountPageEmptyProfilesList: message(
    'bankAccountPage.emptyProfilesList',
    "You don't have any Bank Accounts added yet",
  ),
  bankAccountPageEmptyProfilesDescription: message('bankAccountPage.emptyProfilesListDescription'),
  bankAccountPageVerified: message('bankAccount.status.verified'),
  bankAccountPageEverified: message('bankAccount.status.everified'),
  bankAccountPageNotVerified: message('bankAccount.status.notVerified'),
  bankAccountPageDisabled: message('bankAccount.status.disabled'),
  statusActionRequiredDescription: message('bankAccount.actionRequired.statusActionRequiredDescription'),
  withdrawalStatusInProgress: message('withdrawal.status.inProgress'),
  withdrawalStatusInProgressDescriptionParagraph1: message('withdrawal.status.inProgress.description.paragraph1'),
  withdrawalStatusInProgressDescriptionParagraph1DepositWithdraw: message(
    'withdrawal.status.inProgress.description.paragraph1.depositWithdraw',
  ),
  bankDocumentUploaded: message('createBankAccountInstantVerification.bankDocumentUploaded'),
  eVerifyingWithCapitalOrChase: message('createBankAccountInstantVerification.eVerifyingWithCapitalOrChase'),
  eVerifyAllBankAccounts: message('createBankAccountInstantVerification.eVerifyAllBankAccounts'),
  selectAllBankAccountsForEVerification: message(
    'createBankAccountInstantVerification.selectAllBankAccountsForEVerification',
  ),
};

export const BankAccountListEntryMessages = {
  bankAccountType: message('bankAccountListEntry.accountType'),
  branchCode: message('bankAccountListEntry.branchCode'),
};
