import { useTheme } from '~/design-system';

/** Width of three account values above a million, side by side at the default font size. */
const STATS_WIDTH = 240;

/** Returns the font scale for the title and the account values in a header. The available width limits the scale. */
export function useHeaderFontScale(): number {
  const { layout, letters } = useTheme().zone;
  return Math.max(1, Math.min(letters, layout.width / STATS_WIDTH));
}
