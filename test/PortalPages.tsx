import { PageBanners } from '~/funding-frontend/core/notices/PageBanners';
import { type PageRoute, Router, Routes } from '~/page-kit/router';
import { DivisionConfigProvider } from '~/funding-frontend/core/user/DivisionConfigProvider';
import { RolloutProvider } from '~/funding-frontend/core/user/RolloutProvider';
import { UserProvider } from '~/funding-frontend/core/user/UserProvider';

type Props = { start: string; pages: readonly PageRoute[] };

/** Pages of the portal with the customer's data around them, opened at an address below "/portal". */
export const PortalPages = ({ start, pages }: Props) => (
  <Router start={start}>
    <UserProvider>
      <RolloutProvider>
        <DivisionConfigProvider onNotAllowedDivision={() => undefined}>
          <PageBanners>
            <Routes routes={pages} />
          </PageBanners>
        </DivisionConfigProvider>
      </RolloutProvider>
    </UserProvider>
  </Router>
);
