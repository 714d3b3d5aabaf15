export enum ModalSize {
  Small = 'small',
  Medium = 'medium',
  Large = 'large',
  XLarge = 'xLarge',
}

/** The direction in which footer buttons stand. */
export enum ModalLayoutDirection {
  Vertical = 'vertical',
  Horizontal = 'horizontal',
}

/** The platform's own animation: modals fade by themselves. */
export enum ModalAnimationType {
  None = 'none',
}

export enum ModalSupportedOrientations {
  Portrait = 'portrait',
}
