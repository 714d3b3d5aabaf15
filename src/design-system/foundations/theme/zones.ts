import { Dimensions } from 'react-native';
import { css } from 'styled-components/native';

/** Width breakpoints, from narrow to wide. */
export enum Zone {
  Small = 'small',
  Medium = 'medium',
  Large = 'large',
  XLarge = 'xLarge',
}

export interface LayoutSize {
  width: number;
  height: number;
}

const sizes: Record<Zone, number> = { small: 576, medium: 841, large: 1199, xLarge: 1536 };

type CssFragment = ReturnType<typeof css>;

/** Returns a style template that applies from the zone's minimum width upwards. */
const from =
  (zone: Zone): typeof css =>
  (...declarations: Parameters<typeof css>): CssFragment =>
    css`
      ${({ theme }) => (theme.zone.layout.width >= sizes[zone] ? css(...declarations) : undefined)}
    `;

const { width, height, fontScale } = Dimensions.get('window');

/** Breakpoints in pixels. `layout` and `fontScale` are the values at app start. The theme provides the current ones. */
export const ThemeZone = {
  sizes,
  /** Minimum window width that the screens are designed for, at the default font size. */
  minDesignWidth: 360,
  layout: { width, height } as LayoutSize,
  /** Font scale set on the device. */
  fontScale,
  media: {
    small: from(Zone.Small),
    medium: from(Zone.Medium),
    large: from(Zone.Large),
    xLarge: from(Zone.XLarge),
  } satisfies Record<Zone, typeof css>,
};
