import { message } from '../../translations';

export const BankAccountPageMessages = {
  // Languages without these two messages fall back to the strings below, not to the English translations.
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
