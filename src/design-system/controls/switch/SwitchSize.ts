/**
 * Size names by which Switch looks up the theme's metrics.
 */
export enum SwitchSize {
  Medium = 'medium',
  Large = 'large',
}
