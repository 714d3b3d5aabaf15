import { message } from '../translations';

export const FundingAppBarMessages = {
  appBarFundingManageFunds: message('appbar.funding.manage.funds'),
  appBarFundingBankAccounts: message('appbar.funding.bank.accounts'),
  appBarFundingCardProfiles: message('appbar.funding.card.profiles'),
  appBarFundingHistory: message('appbar.funding.history'),
};
