import { useTheme } from '~/design-system';

/** Width of a row's label and a seven-digit price at the default font size, in pixels. */
const TEXT_WIDTH = 195;
/** Width of the plus and minus buttons and all spacing, in pixels. */
const NON_TEXT_WIDTH = 145;

/** Returns the font scale for a row's label and input. Follows the font size setting as far as space allows. */
export function useInputRowFontScale(): number {
  const { layout, fontScale } = useTheme().zone;
  return Math.max(1, Math.min(fontScale, (layout.width - NON_TEXT_WIDTH) / TEXT_WIDTH));
}
