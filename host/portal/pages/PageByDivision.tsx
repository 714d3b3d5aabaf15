import { type ReactNode } from 'react';
import { Spinner } from '~/design-system';
import { useCurrentUser, UserProvider } from '~/funding-frontend';
import { FundingDivision } from '~/page-kit';
import { TextMessages } from '../../TextMessages';

/**
 * Renders the page for the user's division. Polish customers have their own funding pages, and another back end
 * provides their data.
 */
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
