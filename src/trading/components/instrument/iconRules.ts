/** The letter that stands for a missing picture. */
export function firstGlyphUpper(text?: string | null): string {
  const [first] = text?.trim() ?? '';
  return first?.toUpperCase() ?? '?';
}

/** Whether the address leads to the back end's own stand-in for a missing picture. */
export const isFallbackIconUrl = (address?: string | null): boolean =>
  Boolean(address?.toLowerCase().includes('fallback'));
