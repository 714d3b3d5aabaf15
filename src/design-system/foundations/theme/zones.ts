import { Dimensions } from 'react-native';
import { css } from 'styled-components/native';

/** The width classes of the layout, from narrow to wide. */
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

/** Declarations that hold from the lower bound of the zone upwards. */
const from =
  (zone: Zone): typeof css =>
  (...declarations: Parameters<typeof css>): CssFragment =>
    css`
      ${({ theme }) => (theme.zone.layout.width >= sizes[zone] ? css(...declarations) : undefined)}
    `;

const { width, height, fontScale } = Dimensions.get('window');

/** The bounds of the zones in pixels. `layout` and `letters` are those of the start: the theme's own are kept current. */
export const ThemeZone = {
  sizes,
  /** The screens are drawn for phones of this width and more, with letters of the usual size. */
  minDesignWidth: 360,
  layout: { width, height } as LayoutSize,
  /** How much larger than usual the customer has set them. */
  letters: fontScale,
  media: {
    small: from(Zone.Small),
    medium: from(Zone.Medium),
    large: from(Zone.Large),
    xLarge: from(Zone.XLarge),
  } satisfies Record<Zone, typeof css>,
};
