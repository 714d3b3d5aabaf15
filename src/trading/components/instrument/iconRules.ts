/** Returns the letter shown in place of a missing image. */
export function firstGlyphUpper(text?: string | null): string {
  const [first] = text?.trim() ?? '';
  return first?.toUpperCase() ?? '?';
}

/** Whether the URL points to the back end's placeholder image. */
export const isFallbackIconUrl = (address?: string | null): boolean =>
  Boolean(address?.toLowerCase().includes('fallback'));
