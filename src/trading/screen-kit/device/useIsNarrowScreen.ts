import { ThemeZone, useTheme } from '~/design-system';

/** Whether what is only decoration has to make room for names and figures. */
export function useIsNarrowScreen(): boolean {
  const { layout, letters } = useTheme().zone;
  return layout.width < ThemeZone.minDesignWidth * letters;
}
