export enum LinkType {
  Primary = 'primary',
  Secondary = 'secondary',
  Light = 'light',
  LightInversed = 'lightInversed',
  Dark = 'dark',
  DarkInversed = 'darkInversed',
}
