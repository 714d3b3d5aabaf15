import { useTheme } from '~/design-system';

/** Width of the bid and ask prices in a list row at the default font size, in pixels. */
export const PRICES_WIDTH = 190;
/** Width of the rest of the row in pixels: margins, instrument name and daily change. */
const NON_PRICE_WIDTH = 135;
/** Larger text would exceed the card's height. */
const MAX_FONT_SCALE = 1.4;

/**
 * Returns the maximum font scale for prices and adjacent text, limited by the available width and the card's height.
 */
export function useMaxPriceFontScale(): number {
  const { layout, fontScale } = useTheme().zone;
  return Math.max(1, Math.min(fontScale, MAX_FONT_SCALE, (layout.width - NON_PRICE_WIDTH) / PRICES_WIDTH));
}
