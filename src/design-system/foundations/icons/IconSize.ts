/** Standard sizes in pixels. `Icon` also accepts other sizes. */
export enum IconSize {
  Small = 16,
  Medium = 24,
  Large = 32,
}
