import { useTheme } from '~/design-system';

/** A row's label and a price of seven digits in its field, with letters of the usual size. */
const TEXT_WIDTH = 195;
/** The steppers and all that lies between and around them. */
const NON_TEXT_WIDTH = 145;

/** How much larger than usual a row's label and the text in its field are written: as far as there is room for them. */
export function useInputRowFontScale(): number {
  const { layout, letters } = useTheme().zone;
  return Math.max(1, Math.min(letters, (layout.width - NON_TEXT_WIDTH) / TEXT_WIDTH));
}
