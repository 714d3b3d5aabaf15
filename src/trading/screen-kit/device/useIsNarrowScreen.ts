import { ThemeZone, useTheme } from '~/design-system';

/** Whether the screen is too narrow, at the user's font size, for decorative elements next to names and prices. */
export function useIsNarrowScreen(): boolean {
  const { layout, letters } = useTheme().zone;
  return layout.width < ThemeZone.minDesignWidth * letters;
}
