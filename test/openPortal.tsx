import { type PageRoute } from '~/page-kit/router';
import { routes } from '../host/portal/routes';
import { PortalPages } from './PortalPages';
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
  funding.render(<PortalPages start={path} pages={pages} />);
  return funding;
}
