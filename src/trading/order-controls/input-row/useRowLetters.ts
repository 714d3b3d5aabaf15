import { useTheme } from '~/design-system';

/** A row's label and a price of seven digits in its field, with letters of the usual size. */
const WORDS_WIDTH = 195;
/** The steppers and all that lies between and around them. */
const BESIDE_WORDS = 145;

/** How much larger than usual a row's label and the text in its field are written: as far as there is room for them. */
export function useRowLetters(): number {
  const { layout, letters } = useTheme().zone;
  return Math.max(1, Math.min(letters, (layout.width - BESIDE_WORDS) / WORDS_WIDTH));
}
