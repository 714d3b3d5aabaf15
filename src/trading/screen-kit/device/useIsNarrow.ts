import { useTheme } from '~/design-system';

/** The screens are drawn for phones of this width and more, with letters of the usual size. */
const NARROWEST_DESIGN = 360;

/** Whether what is only decoration has to make room for names and figures. */
export function useIsNarrow(): boolean {
  const { layout, letters } = useTheme().zone;
  return layout.width < NARROWEST_DESIGN * letters;
}
