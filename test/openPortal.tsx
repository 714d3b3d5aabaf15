import { PageBanners } from '~/funding-frontend/core/notices/PageBanners';
import { type PageRoute, Router, Routes } from '~/funding-frontend/core/router';
import { DivisionConfigProvider } from '~/funding-frontend/core/user/DivisionConfigProvider';
import { RolloutProvider } from '~/funding-frontend/core/user/RolloutProvider';
import { UserProvider } from '~/funding-frontend/core/user/UserProvider';
import { routes } from '../host/portal/routes';
import { startFunding } from './startFunding';

/**
 * Opens a page of the portal, below "/portal": `openPortal('/funding/card-profiles', { division: 1 })`. Other sites of
 * the same kind hand in pages of their own.
 */
export async function openPortal(
  path: string,
  options: Parameters<typeof startFunding>[0] = {},
  pages: readonly PageRoute[] = routes,
) {
  const funding = await startFunding({ place: 'portal', ...options });
  funding.render(
    <UserProvider>
      <RolloutProvider>
        <DivisionConfigProvider onNotAllowedDivision={() => undefined}>
          <Router start={path}>
            <PageBanners>
              <Routes routes={pages} />
            </PageBanners>
          </Router>
        </DivisionConfigProvider>
      </RolloutProvider>
    </UserProvider>,
  );
  return funding;
}
