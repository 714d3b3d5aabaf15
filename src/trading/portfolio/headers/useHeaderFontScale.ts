import { useTheme } from '~/design-system';

/** Width in pixels of three account values above a million, side by side at the default font size. */
const STATS_WIDTH = 240;

/** Returns the font scale for a header's title and account values, limited by the available width. */
export function useHeaderFontScale(): number {
  const { layout, fontScale } = useTheme().zone;
  return Math.max(1, Math.min(fontScale, layout.width / STATS_WIDTH));
}
