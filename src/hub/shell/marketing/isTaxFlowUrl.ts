import { getServiceUrls } from '~/platform/environments';

/** Returns the pages of a tax certification, including the login that it may require. */
export const getTaxFlowUrls = (taxPage: string) => [
  taxPage,
  getServiceUrls('staging').identity,
  getServiceUrls('production').identity,
];

const addTrailingSlash = (path: string) => (path.endsWith('/') ? path : `${path}/`);

/** Returns whether a URL is the given page or below it. */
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
 * Returns whether a URL belongs to the tax certification. This includes empty and blank URLs, which a web view has
 * before it shows a page.
 */
export const isTaxFlowUrl = (address: string, pages: readonly string[]) =>
  address === '' || address === 'about:blank' || pages.some((page) => isSameOrSubpage(address, page));
