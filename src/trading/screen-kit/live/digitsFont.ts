import { type CSSProperties } from 'react';

/** The font of `Text` for plain DOM elements. Kerning and ligatures are off, because digits don't need them. */
export const digitsFont: CSSProperties = {
  fontFamily: '-apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif',
  fontKerning: 'none',
  fontVariantLigatures: 'none',
};
