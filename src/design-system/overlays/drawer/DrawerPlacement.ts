/** Edge to which a drawer is attached. */
export enum DrawerPlacement {
  Top = 'top',
  Bottom = 'bottom',
}
