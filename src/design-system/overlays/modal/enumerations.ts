export enum ModalSize {
  Small = 'small',
  Medium = 'medium',
  Large = 'large',
  XLarge = 'xLarge',
}

/** Arrangement of the footer buttons. */
export enum ModalLayoutDirection {
  Vertical = 'vertical',
  Horizontal = 'horizontal',
}

/** System animation. Disabled, because modals have their own fade animation. */
export enum ModalAnimationType {
  None = 'none',
}

export enum ModalSupportedOrientations {
  Portrait = 'portrait',
}
