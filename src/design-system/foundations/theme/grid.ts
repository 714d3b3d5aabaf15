/** Spacing unit in pixels. Sizes and spacings are multiples of it. */
export const GridBasis = 8;

/** Units for the margins of `Box`, in pixels. */
export enum GridVariant {
  Primary = 8,
  Secondary = 6,
  Tertiary = 4,
  Text = 2,
}
