const reservedNumbers = new Set<number>();

/** Further addresses of the server that gave the page. Only a server without HTTP/2 names any: the one for developers. */
const getSpareOrigins = () =>
  document.querySelector<HTMLMetaElement>('meta[name=spare-addresses]')?.content.split(' ').filter(Boolean) ?? [];

/**
 * An address for one stream of this page. A browser allows six connections to one over all its tabs, and streams keep
 * theirs, so that soon no call would get through.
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
