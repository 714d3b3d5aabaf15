import { openLink } from '~/page-kit';
import { getServiceUrls } from '~/platform/environments';

/** Opens a link outside the hub. One that can't be opened does nothing. */
export async function redirectTo(url: string) {
  await openLink(url, getServiceUrls().publicSite);
}
