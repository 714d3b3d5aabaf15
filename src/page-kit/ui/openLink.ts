import { isSafeUrl } from '~/platform/url';
import { openUrl } from '~/platform/opener';

/** A host name without a scheme, as people write it: "help.example/cards". */
const hostWithoutSchemePattern = /^[\w-]+(\.[\w-]+)+(:\d+)?([/?#]|$)/;

/** The whole address of a link: a path leads to the site, and nothing travels unprotected. Nothing for what isn't one. */
export function resolveLinkUrl(link: string, site: string): string | undefined {
  const address = link.trim();
  if (isSafeUrl(address)) return address;
  if (address.startsWith('//')) return `https:${address}`;
  if (address.startsWith('/')) return site + address;
  if (/^http:\/\//i.test(address)) return address.replace(/^http/i, 'https');
  return hostWithoutSchemePattern.test(address) ? `https://${address}` : undefined;
}

/** Opens a link outside the screens; gives whether it opened. */
export async function openLink(link: string, site: string): Promise<boolean> {
  const address = resolveLinkUrl(link, site);
  return address !== undefined && openUrl(address);
}
