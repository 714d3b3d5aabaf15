import { type PageRoute } from '~/page-kit/router';
import { routes } from '../host/portal/routes';
import { PortalPages } from './PortalPages';
import { setUpFundingTest } from './setUpFundingTest';

/**
 * Opens the portal page at a path below "/portal": `openPortalPage('/funding/card-profiles', { division: 1 })`. Use
 * `pages` to test the pages of another website.
 */
export async function openPortalPage(
  path: string,
  options: Parameters<typeof setUpFundingTest>[0] = {},
  pages: readonly PageRoute[] = routes,
) {
  const funding = await setUpFundingTest({ hostType: 'portal', ...options });
  funding.render(<PortalPages start={path} pages={pages} />);
  return funding;
}
