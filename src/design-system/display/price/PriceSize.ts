/**
 * Text sizes of a price, used to look up font heights.
 */
export enum PriceSize {
  ExtraSmall = 'extraSmall',
  Small = 'small',
  Medium = 'medium',
  Large = 'large',
}
