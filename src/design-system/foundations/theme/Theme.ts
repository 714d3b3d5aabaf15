/** The values are the host's names for the themes. */
export enum Theme {
  Dark = 'dark',
  Light = 'light',
}
