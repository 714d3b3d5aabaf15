const reservedNumbers = new Set<number>();

/**
 * Returns additional origins of the current server. Only the development server has any, because it doesn't support
 * HTTP/2.
 */
const getSpareOrigins = () =>
  document.querySelector<HTMLMetaElement>('meta[name=spare-addresses]')?.content.split(' ').filter(Boolean) ?? [];

/**
 * Reserves an origin for one stream of this page. Browsers allow six connections per origin across all tabs, and each
 * stream keeps one open, so other requests would soon be blocked.
 */
export function reserveStreamOrigin() {
  let number = 0;
  while (reservedNumbers.has(number)) number += 1;
  reservedNumbers.add(number);
  return {
    applyTo(address: string) {
      const url = new URL(address);
      const spareOrigins = getSpareOrigins();
      const spareOrigin = spareOrigins[number % spareOrigins.length];
      return spareOrigin && url.origin === window.location.origin ? spareOrigin + url.pathname + url.search : address;
    },
    free: () => reservedNumbers.delete(number),
  };
}
