import { type PageRoute } from '~/page-kit/router';
import { routes } from '../host/portal/routes';
import { PortalPages } from './PortalPages';
import { setUpFundingTest } from './setUpFundingTest';

/**
 * Opens a page of the portal, below "/portal": `openPortalPage('/funding/card-profiles', { division: 1 })`. Other sites of
 * the same kind hand in pages of their own.
 */
export async function openPortalPage(
  path: string,
  options: Parameters<typeof setUpFundingTest>[0] = {},
  pages: readonly PageRoute[] = routes,
) {
  const funding = await setUpFundingTest({ place: 'portal', ...options });
  funding.render(<PortalPages start={path} pages={pages} />);
  return funding;
}
