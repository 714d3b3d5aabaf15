/** Spacing unit in pixels. Sizes and spacings are multiples of it. */
export const GridBasis = 8;

/** Spacing units for `Box` margins, in pixels. */
export enum GridVariant {
  Primary = 8,
  Secondary = 6,
  Tertiary = 4,
  Text = 2,
}
