import { type ReactNode } from 'react';
import { Spinner } from '~/design-system';
import { useCurrentUser, UserProvider } from '~/funding-frontend';
import { FundingDivision } from '~/page-kit';
import { TextMessages } from '../../TextMessages';

/** Customers in Poland have funding pages of their own, for which another back end tells who they are. */
export function PageByDivision({ defaultPage, polishPage }: { defaultPage: ReactNode; polishPage: ReactNode }) {
  const user = useCurrentUser();
  if (!user) return <Spinner />;
  if (user.division_id !== FundingDivision.KT) return defaultPage;
  return (
    <UserProvider isFromZelmo>
      {polishPage}
      <TextMessages />
    </UserProvider>
  );
}
