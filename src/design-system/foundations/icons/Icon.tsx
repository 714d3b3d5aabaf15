import { useThemeWithoutLayout } from '../theme/useTheme';
import { type IconName } from './IconName';
import { IconSize } from './IconSize';
import { Vectors, type Vector } from './Vectors';

export interface IconProps {
  name: `${IconName}`;
  /** Defaults to the theme's icon colour. */
  color?: string;
  /** Size in pixels, or a string such as "20px". Defaults to `IconSize.Medium`. */
  size?: number | string;
}

/** Renders nothing if the name is unknown. */
export function Icon({ name, color, size = IconSize.Medium }: IconProps) {
  const { colors } = useThemeWithoutLayout();
  const Drawing = Vectors[name] as Vector | undefined;
  const pixels = typeof size === 'string' ? Number.parseFloat(size) : size;
  return Drawing && pixels > 0 ? (
    <Drawing width={pixels} height={pixels} fill={color || colors.iconDarkInversed} />
  ) : null;
}
