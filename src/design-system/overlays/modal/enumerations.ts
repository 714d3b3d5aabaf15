export enum ModalSize {
  Small = 'small',
  Medium = 'medium',
  Large = 'large',
  XLarge = 'xLarge',
}

/** Direction in which the footer buttons are arranged. */
export enum ModalLayoutDirection {
  Vertical = 'vertical',
  Horizontal = 'horizontal',
}

/** The system's own animation. It is off, because modals have their own fade animation. */
export enum ModalAnimationType {
  None = 'none',
}

export enum ModalSupportedOrientations {
  Portrait = 'portrait',
}
