/** The values are the names that the host uses. */
export enum Theme {
  Dark = 'dark',
  Light = 'light',
}
