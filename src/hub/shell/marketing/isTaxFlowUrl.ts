import { getServiceUrls } from '~/platform/environments';

/** Returns the URLs that belong to the tax certification, including the login pages. */
export const getTaxFlowUrls = (taxPage: string) => [
  taxPage,
  getServiceUrls('staging').identity,
  getServiceUrls('production').identity,
];

const addTrailingSlash = (path: string) => (path.endsWith('/') ? path : `${path}/`);

/** Returns whether the URL is the given page or one of its subpages. */
export function isSameOrSubpage(address: string, page: string) {
  try {
    const [url, pageUrl] = [new URL(address), new URL(page)];
    return (
      url.origin === pageUrl.origin && addTrailingSlash(url.pathname).startsWith(addTrailingSlash(pageUrl.pathname))
    );
  } catch {
    return false;
  }
}

/**
 * Returns whether a URL belongs to the tax certification. This includes empty and blank URLs, because web views report
 * them before the first page loads.
 */
export const isTaxFlowUrl = (address: string, pages: readonly string[]) =>
  address === '' || address === 'about:blank' || pages.some((page) => isSameOrSubpage(address, page));
