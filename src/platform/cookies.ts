import { now } from './clock';

export type CookieOptions = {
  /** If omitted, the cookie is deleted when the browser session ends. */
  expires?: Date;
  domain?: string;
};

const getDocument = () => (typeof document === 'undefined' ? undefined : document);

function decodeCookieValue(value: string) {
  try {
    return decodeURIComponent(value);
  } catch {
    return value;
  }
}

/** Cookies for the web builds. Phones have no cookies, so reads return no value and writes are ignored. */
export const cookies = {
  get(name: string): string | undefined {
    return cookies.getAll(name)[0];
  },
  /** Returns all values, because cookies for different domains or paths can have the same name. */
  getAll(name: string): string[] {
    const start = `${encodeURIComponent(name)}=`;
    const pairs = getDocument()?.cookie.split('; ') ?? [];
    return pairs.filter((pair) => pair.startsWith(start)).map((pair) => decodeCookieValue(pair.slice(start.length)));
  },
  set(name: string, value: string, { expires, domain }: CookieOptions = {}) {
    const currentDocument = getDocument();
    if (!currentDocument) return;
    currentDocument.cookie = [
      `${encodeURIComponent(name)}=${encodeURIComponent(value)}`,
      'path=/',
      'SameSite=Lax',
      currentDocument.location.protocol === 'https:' && 'Secure',
      expires && `expires=${expires.toUTCString()}`,
      domain && `domain=${domain}`,
    ]
      .filter(Boolean)
      .join('; ');
  },
  remove(name: string, options: Pick<CookieOptions, 'domain'> = {}) {
    cookies.set(name, '', { ...options, expires: new Date(now() - 86_400_000) });
  },
};
