/** URL scheme and identifier of the app, as in app.json. */
export const appScheme = 'torvek:';
export const appPackageName = 'example.torvek.trading';

const allowedSchemes = new Set(['https:', 'mailto:', 'tel:', appScheme]);

const isLocalhost = (hostname: string) => /^(localhost|127(\.\d+){3}|\[::1\]|.+\.localhost)$/.test(hostname);

/**
 * Whether an Android intent can only open this app. Rejects fallback URLs and selectors, because they could open
 * something else.
 */
function isAppIntent(address: string) {
  const [, fragment = '', ...otherFragments] = address.split('#');
  const [start, ...extras] = fragment.split(';');
  const getValues = (name: string) =>
    extras.filter((extra) => extra.startsWith(`${name}=`)).map((extra) => extra.slice(name.length + 1));
  return (
    start === 'Intent' &&
    otherFragments.length === 0 &&
    getValues('package').length === 1 &&
    getValues('package')[0] === appPackageName &&
    getValues('component').every((component) => component.startsWith(`${appPackageName}/`)) &&
    getValues('S.browser_fallback_url').length === 0 &&
    !extras.includes('SEL')
  );
}

function parseUrl(address: string) {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
}

/** Returns undefined if the text isn't a valid URL. */
export const getOrigin = (address: string) => parseUrl(address)?.origin;

/** Whether an untrusted URL is safe to pass to the operating system. */
export function isSafeUrl(address: string) {
  const url = parseUrl(address);
  if (url?.protocol === 'http:') return isLocalhost(url.hostname);
  if (url?.protocol === 'intent:') return isAppIntent(address);
  return url !== undefined && allowedSchemes.has(url.protocol);
}

export const isWebPageUrl = (address: string) => /^https?:$/.test(parseUrl(address)?.protocol ?? '');
