/*
 * Derives the look of floating surfaces from the theme, with the shadow separate from the
 * background and border. A visible border needs both the theme's trait and a bordered variant.
 */
import { type ViewStyle } from 'react-native';
import { getShadowCss } from '../../foundations/theme/shadows';
import { Theme } from '../../foundations/theme/Theme';
import { type ThemeDefinition } from '../../foundations/theme/themes';
import { SelectVariant } from './enumerations';

/**
 * The element type includes `undefined` so that `includes` accepts a missing variant, which counts
 * as unbordered.
 */
const borderedVariants: readonly (SelectVariant | undefined)[] = [
  SelectVariant.PrimaryBordered,
  SelectVariant.SecondaryBordered,
];

/** Returns the shadow for lists, menus and toasts. */
export const getBoxShadow = ({ colors, type }: ThemeDefinition): ViewStyle =>
  getShadowCss({
    color: colors.shadow,
    offsetX: 0,
    offsetY: 6,
    radius: 24,
    opacity: type === Theme.Dark ? 0.48 : 0.1,
    elevation: 4,
  });

/** Returns the background and border for lists and menus. */
export function getListSurfaceStyle({ colors, traits }: ThemeDefinition, variant?: SelectVariant): ViewStyle {
  const hasBorder = traits.selectListBordered && borderedVariants.includes(variant);
  // Only the border's colour varies. Its width stays at 1, so the content doesn't shift between
  // variants.
  return {
    backgroundColor: colors.backgroundTertiary,
    borderColor: hasBorder ? colors.borderPrimary : colors.transparent,
    borderWidth: 1,
  };
}
