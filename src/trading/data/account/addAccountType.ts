import { mapServerAndTagsToType } from './mapServerAndTagsToType';
import { type SelectedUserAccount, type UserAccount } from './UserAccount';

/** Adds the account type, which the gateway doesn't return. Derived from the server and tags. */
export const addAccountType = (account: UserAccount): SelectedUserAccount => ({
  ...account,
  type: mapServerAndTagsToType(account.server, account.tags),
});
