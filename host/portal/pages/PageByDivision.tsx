import { type ReactNode } from 'react';
import { FundingDivision, type PageRoute, Routes, useCurrentUser, UserProvider } from '~/funding-frontend';
import { TextMessages } from '../../TextMessages';

/** Customers in Poland have funding pages of their own, for which another back end tells who they are. */
export function PageByDivision({ usual, polish }: { usual: ReactNode; polish: PageRoute }) {
  const user = useCurrentUser();
  if (!user) return null;
  if (user.division_id !== FundingDivision.KT) return usual;
  return (
    <UserProvider isFromZelmo>
      <Routes routes={[polish]} />
      <TextMessages />
    </UserProvider>
  );
}
