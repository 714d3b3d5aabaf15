import { useTheme } from '~/design-system';

/** The width of both prices in a list, with letters of the usual size. */
export const PRICES_WIDTH = 190;
/** The margins of a list and its cards, and an instrument's name. */
const BESIDE_PRICES = 130;

/** How much larger than usual prices are written for whoever wants large letters: as far as there is room for them. */
export function usePriceLetters(): number {
  const { layout, letters } = useTheme().zone;
  return Math.max(1, Math.min(letters, (layout.width - BESIDE_PRICES) / PRICES_WIDTH));
}
