import { useTheme } from '~/design-system';

/** The width of both prices in a list, with letters of the usual size. */
export const PRICES_WIDTH = 190;
/** The margins of a list and its cards, and an instrument's name with today's change. */
const NON_PRICE_WIDTH = 135;
/** As far as a card's height goes. */
const MAX_FONT_SCALE = 1.4;

/**
 * How much larger than usual prices, and what stands beside them, are written for whoever wants large letters: as far as
 * there is room for them.
 */
export function useMaxPriceFontScale(): number {
  const { layout, letters } = useTheme().zone;
  return Math.max(1, Math.min(letters, MAX_FONT_SCALE, (layout.width - NON_PRICE_WIDTH) / PRICES_WIDTH));
}
