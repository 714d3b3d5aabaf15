export { HubBankAccountsProfiles, HubCardProfilePage, HubCreateBankAccount } from '~/funding-frontend';
