/*
 * Wraps the back-office statement screens in the frame they are rendered in, so a host can mount
 * each one on its own. The single-user page gets the client frame, which takes a user and an error
 * handler, while the others share the plain frame. Props pass through unchanged.
 */
import { FeAdminClientFrame, FeAdminFrame } from './FeAdminFrame';
import { type FeAdminUser, type OnFeAdminError } from './feAdminHost';
import { MultipleAccounts } from './MultipleAccounts';
import { SearchByHeader, type SearchByHeaderProps } from './SearchByHeader';
import { SelectUserModal, type SelectUserModalProps } from './SelectUserModal';
import { SingleUser, type SingleUserProps } from './SingleUser';

export type FeAdminSingleUserStatementsProps = SingleUserProps & { user: FeAdminUser; onError: OnFeAdminError };

/**
 * The user and onError go to the frame only. The remaining props reach the page, which never sees
 * those two.
 */
export const FeAdminSingleUserStatementsProvider = ({ user, onError, ...props }: FeAdminSingleUserStatementsProps) => (
  <FeAdminClientFrame user={user} onError={onError}>
    <SingleUser {...props} />
  </FeAdminClientFrame>
);

export const FeAdminStatementsHeaderProvider = (props: SearchByHeaderProps) => (
  <FeAdminFrame>
    <SearchByHeader {...props} />
  </FeAdminFrame>
);

export const FeAdminSelectUserModalProvider = (props: SelectUserModalProps) => (
  <FeAdminFrame>
    <SelectUserModal {...props} />
  </FeAdminFrame>
);

export const FeAdminMultipleAccountsStatementsProvider = () => (
  <FeAdminFrame>
    <MultipleAccounts />
  </FeAdminFrame>
);
