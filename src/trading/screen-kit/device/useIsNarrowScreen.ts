import { ThemeZone, useTheme } from '~/design-system';

/** Whether the screen is too narrow for decorative elements at the user's font size. */
export function useIsNarrowScreen(): boolean {
  const { layout, fontScale } = useTheme().zone;
  return layout.width < ThemeZone.minDesignWidth * fontScale;
}
