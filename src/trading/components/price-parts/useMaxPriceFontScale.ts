import { useTheme } from '~/design-system';

/** Width of both prices in a list at the default font size, in pixels. */
export const PRICES_WIDTH = 190;
/**
 * Width of the rest of a row in pixels: the margins of the list and its cards, the instrument's name and the daily
 * change.
 */
const NON_PRICE_WIDTH = 135;
/** Larger text wouldn't fit into the height of a card. */
const MAX_FONT_SCALE = 1.4;

/**
 * Returns the maximum font scale for prices and the texts next to them. For users with large fonts, it is as large as
 * the space allows.
 */
export function useMaxPriceFontScale(): number {
  const { layout, letters } = useTheme().zone;
  return Math.max(1, Math.min(letters, MAX_FONT_SCALE, (layout.width - NON_PRICE_WIDTH) / PRICES_WIDTH));
}
