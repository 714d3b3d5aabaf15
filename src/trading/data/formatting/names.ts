/** Shortens a name that is longer than the maximum. */
export const formatLongName = (name: string | null | undefined, maximum = 16): string =>
  name && name.length > maximum ? `${name.slice(0, maximum).trim()}...` : (name ?? '');

/** What a row of the GraphQL service calls an instrument; one that isn't listed any more has no name. */
export const getInstrumentName = (instrument: { symbol: string; name: string | null } | null): string =>
  instrument?.name || instrument?.symbol || '-';

/** The first letters of the first and the last word. */
export function getInitials(name?: string | null): string {
  const words = (name ?? '').split(/\s+/).filter(Boolean);
  const [first = '', last = ''] = words.length > 1 ? [words[0], words.at(-1)] : words;
  return `${Array.from(first)[0] ?? ''}${Array.from(last)[0] ?? ''}`.toUpperCase();
}
