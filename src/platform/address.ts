/** The app's own link scheme and its identifier, as app.json names them. */
export const ownScheme = 'torvek:';
export const ownPackage = 'example.torvek.trading';

const schemes = new Set(['https:', 'mailto:', 'tel:', ownScheme]);

/** Whether a host name stands for the machine the app runs on. */
const isThisMachine = (hostname: string) => /^(localhost|127(\.\d+){3}|\[::1\]|.+\.localhost)$/.test(hostname);

/** An Android intent may only lead into this app, so nothing in it may name or select another one. */
function isOwnIntent(address: string) {
  const [, fragment = '', ...more] = address.split('#');
  const [start, ...extras] = fragment.split(';');
  const value = (name: string) =>
    extras.filter((extra) => extra.startsWith(`${name}=`)).map((extra) => extra.slice(name.length + 1));
  return (
    start === 'Intent' &&
    more.length === 0 &&
    value('package').length === 1 &&
    value('package')[0] === ownPackage &&
    value('component').every((component) => component.startsWith(`${ownPackage}/`)) &&
    value('S.browser_fallback_url').length === 0 &&
    !extras.includes('SEL')
  );
}

function parsed(address: string) {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
}

/** Nothing for what is no address. */
export const originOf = (address: string) => parsed(address)?.origin;

/** Whether an address, wherever it came from, may be handed to the system. */
export function isSafeAddress(address: string) {
  const url = parsed(address);
  if (url?.protocol === 'http:') return isThisMachine(url.hostname);
  if (url?.protocol === 'intent:') return isOwnIntent(address);
  return url !== undefined && schemes.has(url.protocol);
}

/** Whether an address is that of a page of the web, encrypted or not. */
export const isWebPage = (address: string) => /^https?:$/.test(parsed(address)?.protocol ?? '');
