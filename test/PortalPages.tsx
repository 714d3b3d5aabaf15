/*
 * Wraps the routes in a router and four nested providers, so that pages find the contexts they
 * read. An inner provider can use the context of those around it, but not the reverse. The
 * callback for a division that isn't allowed does nothing here.
 */
import { PageBannerProvider } from '~/funding-frontend/core/notifications/PageBannerProvider';
import { type PageRoute, Router, Routes } from '~/page-kit/router';
import { DivisionConfigProvider } from '~/funding-frontend/core/user/DivisionConfigProvider';
import { RolloutProvider } from '~/funding-frontend/core/user/RolloutProvider';
import { UserProvider } from '~/funding-frontend/core/user/UserProvider';

type Props = { start: string; pages: readonly PageRoute[] };

/** Renders portal pages with the user's data. `start` is a path below "/portal". */
export const PortalPages = ({ start, pages }: Props) => (
  <Router start={start}>
    <UserProvider>
      <RolloutProvider>
        <DivisionConfigProvider onNotAllowedDivision={() => undefined}>
          <PageBannerProvider>
            <Routes routes={pages} />
          </PageBannerProvider>
        </DivisionConfigProvider>
      </RolloutProvider>
    </UserProvider>
  </Router>
);
