import { useTheme } from '~/design-system';

/** Three of an account's figures side by side, each above a million, with letters of the usual size. */
const STATS_WIDTH = 240;

/** How much larger than usual a header writes its title and an account's figures: as far as there is room for them. */
export function useHeaderFontScale(): number {
  const { layout, letters } = useTheme().zone;
  return Math.max(1, Math.min(letters, layout.width / STATS_WIDTH));
}
