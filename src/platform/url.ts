/** The app's own link scheme and its identifier, as app.json names them. */
export const appScheme = 'torvek:';
export const appPackageName = 'example.torvek.trading';

const allowedSchemes = new Set(['https:', 'mailto:', 'tel:', appScheme]);

/** Whether a host name stands for the machine the app runs on. */
const isLocalhost = (hostname: string) => /^(localhost|127(\.\d+){3}|\[::1\]|.+\.localhost)$/.test(hostname);

/** An Android intent may only lead into this app, so nothing in it may name or select another one. */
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

/** Nothing for what is no address. */
export const getOrigin = (address: string) => parseUrl(address)?.origin;

/** Whether an address, wherever it came from, may be handed to the system. */
export function isSafeUrl(address: string) {
  const url = parseUrl(address);
  if (url?.protocol === 'http:') return isLocalhost(url.hostname);
  if (url?.protocol === 'intent:') return isAppIntent(address);
  return url !== undefined && allowedSchemes.has(url.protocol);
}

/** Whether an address is that of a page of the web, encrypted or not. */
export const isWebPageUrl = (address: string) => /^https?:$/.test(parseUrl(address)?.protocol ?? '');
