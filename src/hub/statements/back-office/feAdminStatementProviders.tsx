/*
 * Wraps the parts of the statements page in the providers they need, so that each can be mounted
 * on its own. The single user's statements get the client providers, which require a `user`. The
 * search header, the selection dialog and the text for multiple accounts take no client and get
 * just the general providers.
 */
import { FeAdminClientProviders, FeAdminProviders } from './FeAdminProviders';
import { type FeAdminErrorHandler, type FeAdminUser } from './feAdminTypes';
import { MultipleAccounts } from './MultipleAccounts';
import { SearchByHeader, type SearchByHeaderProps } from './SearchByHeader';
import { SelectUserModal, type SelectUserModalProps } from './SelectUserModal';
import { SingleUser, type SingleUserProps } from './SingleUser';

export type FeAdminSingleUserStatementsProps = SingleUserProps & { user: FeAdminUser; onError: FeAdminErrorHandler };

/**
 * `user` and `onError` go to the providers only; the remaining props are those of `SingleUser`.
 */
export const FeAdminSingleUserStatementsProvider = ({ user, onError, ...props }: FeAdminSingleUserStatementsProps) => (
  <FeAdminClientProviders user={user} onError={onError}>
    <SingleUser {...props} />
  </FeAdminClientProviders>
);

export const FeAdminStatementsHeaderProvider = (props: SearchByHeaderProps) => (
  <FeAdminProviders>
    <SearchByHeader {...props} />
  </FeAdminProviders>
);

export const FeAdminSelectUserModalProvider = (props: SelectUserModalProps) => (
  <FeAdminProviders>
    <SelectUserModal {...props} />
  </FeAdminProviders>
);

export const FeAdminMultipleAccountsStatementsProvider = () => (
  <FeAdminProviders>
    <MultipleAccounts />
  </FeAdminProviders>
);
