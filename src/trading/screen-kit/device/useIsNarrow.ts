import { useTheme } from '~/design-system';

/** The screens are drawn for phones of this width and more. */
const NARROWEST_DESIGN = 360;

/** Whether what is only decoration has to make room for names and figures. */
export const useIsNarrow = (): boolean => useTheme().zone.layout.width < NARROWEST_DESIGN;
