import { useThemeWithoutLayout } from '../theme/useTheme';
import { type IconName } from './IconName';
import { IconSize } from './IconSize';
import { Vectors, type Vector } from './Vectors';

export interface IconProps {
  name: `${IconName}`;
  /** By default the theme's icon colour. */
  color?: string;
  /** Pixels, also as "20px"; `IconSize.Medium` by default. */
  size?: number | string;
}

/** Draws a glyph and nothing around it; an unknown name draws nothing. */
export function Icon({ name, color, size = IconSize.Medium }: IconProps) {
  const { colors } = useThemeWithoutLayout();
  const Drawing = Vectors[name] as Vector | undefined;
  const pixels = typeof size === 'string' ? Number.parseFloat(size) : size;
  return Drawing && pixels > 0 ? (
    <Drawing width={pixels} height={pixels} fill={color || colors.iconDarkInversed} />
  ) : null;
}
