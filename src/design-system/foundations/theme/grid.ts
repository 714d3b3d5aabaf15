/** The spacing unit in pixels: sizes and spacings are written as multiples of it. */
export const GridBasis = 8;

/** The units in which `Box` counts its margins, in pixels. */
export enum GridVariant {
  Primary = 8,
  Secondary = 6,
  Tertiary = 4,
  Text = 2,
}
