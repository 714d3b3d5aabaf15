/** The themes, valued as the host names them. */
export enum Theme {
  Dark = 'dark',
  Light = 'light',
}
