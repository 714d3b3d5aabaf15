import { type ReactNode } from 'react';
import { type FundingUser } from '../../core/user/FundingUser';
import { UserContext } from '../../core/user/UserProvider';

export { useCurrentUser } from '../../core/user/UserProvider';

/** Hands a user whom the host knows to the funding parts inside. */
export const ExternalUserProvider = ({ user, children }: { user: Partial<FundingUser>; children?: ReactNode }) => (
  <UserContext value={user}>{children}</UserContext>
);
