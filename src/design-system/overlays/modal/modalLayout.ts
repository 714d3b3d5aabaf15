import { GridBasis } from '../../foundations/theme/grid';
import { ModalLayoutDirection, ModalSize } from './enumerations';

/** Width of each size class in pixels. */
export const MODAL_SIZES: Record<ModalSize, number> = {
  [ModalSize.Small]: 300,
  [ModalSize.Medium]: 500,
  [ModalSize.Large]: 800,
  [ModalSize.XLarge]: 1140,
};

/** Margin on each side of the panel, in pixels. */
export const MODAL_MARGIN = 1.5 * GridBasis;

const sizesFromWidest = [ModalSize.XLarge, ModalSize.Large, ModalSize.Medium];

export interface ModalLayoutOptions {
  size: ModalSize;
  footerButtonsDirection: ModalLayoutDirection;
  /** Number of footer buttons, or undefined if there is no footer. */
  buttons: number | undefined;
}

export interface ModalLayout {
  size: ModalSize;
  direction: ModalLayoutDirection;
  /** Minimum width of the panel, in pixels. */
  minWidth: number;
}

/** Returns the size class and footer direction that fit the window. */
export function getModalLayout(windowWidth: number, options: ModalLayoutOptions): ModalLayout {
  const availableWidth = windowWidth - 2 * MODAL_MARGIN;
  const largestFittingSize = sizesFromWidest.find((size) => MODAL_SIZES[size] < availableWidth) ?? ModalSize.Small;
  const size = availableWidth >= MODAL_SIZES[options.size] ? options.size : largestFittingSize;
  return {
    size,
    direction: getFooterDirection(availableWidth, options),
    minWidth: Math.min(MODAL_SIZES[size], availableWidth),
  };
}

function getFooterDirection(availableWidth: number, { size, buttons, footerButtonsDirection }: ModalLayoutOptions) {
  if (size === ModalSize.Small || availableWidth <= MODAL_SIZES.medium) return ModalLayoutDirection.Vertical;
  const isNarrow = size === ModalSize.Medium || availableWidth <= MODAL_SIZES.large;
  const fitsOneRow = buttons === undefined || buttons === 2;
  return isNarrow && !fitsOneRow ? ModalLayoutDirection.Vertical : footerButtonsDirection;
}

/** Returns the `keyboardVerticalOffset` for modals on iPhones, in pixels. */
export function getKeyboardOffset(windowHeight: number): number {
  if (windowHeight > 930) return 150;
  if (windowHeight > 840) return 75;
  return windowHeight > 667 ? 50 : -20;
}
