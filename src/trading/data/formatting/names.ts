/** Truncates a name that is longer than `maximum` characters. */
export const formatLongName = (name: string | null | undefined, maximum = 16): string =>
  name && name.length > maximum ? `${name.slice(0, maximum).trim()}...` : (name ?? '');

/**
 * Returns an instrument's name from the GraphQL service. Falls back to the symbol, or to "-" if the instrument is no
 * longer listed.
 */
export const getInstrumentName = (instrument: { symbol: string; name: string | null } | null): string =>
  instrument?.name || instrument?.symbol || '-';

/** Returns the initials of the first and last word. */
export function getInitials(name?: string | null): string {
  const words = (name ?? '').split(/\s+/).filter(Boolean);
  const [first = '', last = ''] = words.length > 1 ? [words[0], words.at(-1)] : words;
  return `${Array.from(first)[0] ?? ''}${Array.from(last)[0] ?? ''}`.toUpperCase();
}
