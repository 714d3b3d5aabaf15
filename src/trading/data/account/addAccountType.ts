import { mapServerAndTagsToType } from './mapServerAndTagsToType';
import { type SelectedUserAccount, type UserAccount } from './UserAccount';

/** Adds the account type. The gateway doesn't return it, so it is derived from the server and the tags. */
export const addAccountType = (account: UserAccount): SelectedUserAccount => ({
  ...account,
  type: mapServerAndTagsToType(account.server, account.tags),
});
