import { isSafeUrl } from '~/platform/url';
import { openUrl } from '~/platform/opener';

/** Host name without a scheme, as people type it, for example "help.example/cards". */
const hostWithoutSchemePattern = /^[\w-]+(\.[\w-]+)+(:\d+)?([/?#]|$)/;

/**
 * Returns the absolute URL of a link, or undefined if the link is invalid. Prepends the site's URL to a path, and
 * replaces `http` with `https`, except for localhost.
 */
export function resolveLinkUrl(link: string, site: string): string | undefined {
  const address = link.trim();
  if (isSafeUrl(address)) return address;
  if (address.startsWith('//')) return `https:${address}`;
  if (address.startsWith('/')) return site + address;
  if (/^http:\/\//i.test(address)) return address.replace(/^http/i, 'https');
  return hostWithoutSchemePattern.test(address) ? `https://${address}` : undefined;
}

/** Opens a link outside the app. Returns whether it was opened. */
export async function openLink(link: string, site: string): Promise<boolean> {
  const address = resolveLinkUrl(link, site);
  return address !== undefined && openUrl(address);
}
