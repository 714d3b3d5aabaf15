/*
 * Builds the drop shadows for both colour schemes from one set of offsets, radii and elevations,
 * so that dark and light differ only in opacity. Themes and traits pick entries from the two
 * records, and `getShadowCss` turns an entry into a CSS shadow.
 */
import { Color } from './Color';
import { hexToRgba } from './hexToRgba';

export enum ShadowToken {
  SoftSmall = 'SoftSmall',
  SoftMedium = 'SoftMedium',
  SoftLarge = 'SoftLarge',
  HardSmall = 'HardSmall',
  HardMedium = 'HardMedium',
  HardLarge = 'HardLarge',
}

export interface ShadowStyle {
  color: string;
  offsetX: number;
  offsetY: number;
  radius: number;
  opacity: number;
  elevation: number;
}

const createShadows = (soft: number, hard: number): Record<ShadowToken, ShadowStyle> => {
  const shadow = (offsetY: number, radius: number, elevation: number, opacity: number) => ({
    color: Color.greyBlue999,
    offsetX: 0,
    offsetY,
    radius,
    opacity,
    elevation,
  });
  return {
    SoftSmall: shadow(4, 8, 1, soft),
    SoftMedium: shadow(8, 12, 2, soft),
    SoftLarge: shadow(12, 32, 4, soft),
    HardSmall: shadow(4, 8, 2, hard),
    HardMedium: shadow(8, 12, 3, hard),
    HardLarge: shadow(12, 32, 6, hard),
  };
};

export const darkShadows = createShadows(0.48, 0.72);
export const lightShadows = createShadows(0.08, 0.24);

/**
 * Returns a shadow for the `style` property. Don't use it in style templates, because they would split it into
 * properties that browsers ignore.
 */
export function getShadowCss({ color, offsetX, offsetY, radius, opacity }: ShadowStyle): { boxShadow: string } {
  // The opacity goes into the colour, because `boxShadow` has no separate value for it. The light
  // `SoftSmall` becomes `0px 4px 8px` with opacity 0.08. `elevation` has no CSS equivalent.
  return { boxShadow: `${offsetX}px ${offsetY}px ${radius}px ${hexToRgba(color, String(opacity))}` };
}
