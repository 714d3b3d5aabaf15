/** Returns the letter that is shown if there is no image. */
export function firstGlyphUpper(text?: string | null): string {
  const [first] = text?.trim() ?? '';
  return first?.toUpperCase() ?? '?';
}

/** Whether the URL is the back end's own placeholder for a missing image. */
export const isFallbackIconUrl = (address?: string | null): boolean =>
  Boolean(address?.toLowerCase().includes('fallback'));
