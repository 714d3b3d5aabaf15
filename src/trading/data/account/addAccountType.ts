import { mapServerAndTagsToType } from './mapServerAndTagsToType';
import { type SelectedUserAccount, type UserAccount } from './UserAccount';

/** The gateway names no type; it follows from an account's server and tags. */
export const addAccountType = (account: UserAccount): SelectedUserAccount => ({
  ...account,
  type: mapServerAndTagsToType(account.server, account.tags),
});
