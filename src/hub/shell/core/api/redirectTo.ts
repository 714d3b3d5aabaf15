import { openLink } from '~/page-kit';
import { getServiceUrls } from '~/platform/environments';

/** Opens an external link. Does nothing if the link can't be opened. */
export async function redirectTo(url: string) {
  await openLink(url, getServiceUrls().publicSite);
}
