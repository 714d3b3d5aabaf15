/** Truncates a name that is longer than `maximum` characters. */
export const formatLongName = (name: string | null | undefined, maximum = 16): string =>
  name && name.length > maximum ? `${name.slice(0, maximum).trim()}...` : (name ?? '');

/**
 * Returns the name of an instrument from the GraphQL service. Instruments that are no longer listed have no name, so
 * their symbol is used instead.
 */
export const getInstrumentName = (instrument: { symbol: string; name: string | null } | null): string =>
  instrument?.name || instrument?.symbol || '-';

/** Returns the first letters of the first and the last word. */
export function getInitials(name?: string | null): string {
  const words = (name ?? '').split(/\s+/).filter(Boolean);
  const [first = '', last = ''] = words.length > 1 ? [words[0], words.at(-1)] : words;
  return `${Array.from(first)[0] ?? ''}${Array.from(last)[0] ?? ''}`.toUpperCase();
}
