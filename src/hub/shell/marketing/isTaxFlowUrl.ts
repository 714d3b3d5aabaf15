import { getServiceUrls } from '~/platform/environments';

/** The pages of a tax certification: its own, and those of the sign-in that it may ask for. */
export const getTaxFlowUrls = (taxPage: string) => [
  taxPage,
  getServiceUrls('staging').identity,
  getServiceUrls('production').identity,
];

const addTrailingSlash = (path: string) => (path.endsWith('/') ? path : `${path}/`);

/** Whether an address is one of the pages or lies below it. */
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

/** A view that has yet to show a page has no address, or a blank one. */
export const isTaxFlowUrl = (address: string, pages: readonly string[]) =>
  address === '' || address === 'about:blank' || pages.some((page) => isSameOrSubpage(address, page));
