export enum DrawerPlacement {
  Top = 'top',
  Bottom = 'bottom',
}
