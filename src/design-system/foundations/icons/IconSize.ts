/** The standard sizes in pixels; `Icon` takes any other too. */
export enum IconSize {
  Small = 16,
  Medium = 24,
  Large = 32,
}
