import { type CSSProperties } from 'react';

/** The font of `Text` for plain elements, without the kerning and ligatures that digits don't need. */
export const digitsFont: CSSProperties = {
  fontFamily: '-apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif',
  fontKerning: 'none',
  fontVariantLigatures: 'none',
};
