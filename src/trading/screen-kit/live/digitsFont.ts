import { type CSSProperties } from 'react';

/** Same font as `Text`, for plain DOM elements. Kerning and ligatures are disabled, because digits don't need them. */
export const digitsFont: CSSProperties = {
  fontFamily: '-apple-system, BlinkMacSystemFont, "Segoe UI", Roboto, Helvetica, Arial, sans-serif',
  fontKerning: 'none',
  fontVariantLigatures: 'none',
};
