import { type ReactNode } from 'react';
import { type FundingUser } from '../../core/user/FundingUser';
import { UserContext } from '../../core/user/UserProvider';

export { useCurrentUser } from '../../core/user/UserProvider';

/** Provides a user that the host has already loaded. */
export const ExternalUserProvider = ({ user, children }: { user: Partial<FundingUser>; children?: ReactNode }) => (
  <UserContext value={user}>{children}</UserContext>
);
