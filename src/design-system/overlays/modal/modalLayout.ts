import { GridBasis } from '../../foundations/theme/grid';
import { ModalLayoutDirection, ModalSize } from './enumerations';

/** The widths of the size classes in pixels. */
export const MODAL_SIZES: Record<ModalSize, number> = {
  [ModalSize.Small]: 300,
  [ModalSize.Medium]: 500,
  [ModalSize.Large]: 800,
  [ModalSize.XLarge]: 1140,
};

/** Around the panel, on every side. */
export const MODAL_MARGIN = 1.5 * GridBasis;

const sizesFromWidest = [ModalSize.XLarge, ModalSize.Large, ModalSize.Medium];

export interface ModalLayoutOptions {
  size: ModalSize;
  footerButtonsDirection: ModalLayoutDirection;
  /** How many footer buttons there are; none without a footer. */
  buttons: number | undefined;
}

export interface ModalLayout {
  size: ModalSize;
  direction: ModalLayoutDirection;
  /** The width that the panel has at least. */
  minWidth: number;
}

/** The size class and the direction of the footer that fit into a window. */
export function getModalLayout(windowWidth: number, request: ModalLayoutOptions): ModalLayout {
  const room = windowWidth - 2 * MODAL_MARGIN;
  const fitting = sizesFromWidest.find((size) => MODAL_SIZES[size] < room) ?? ModalSize.Small;
  const size = room >= MODAL_SIZES[request.size] ? request.size : fitting;
  return { size, direction: getFooterDirection(room, request), minWidth: Math.min(MODAL_SIZES[size], room) };
}

function getFooterDirection(room: number, { size, buttons, footerButtonsDirection }: ModalLayoutOptions) {
  if (size === ModalSize.Small || room <= MODAL_SIZES.medium) return ModalLayoutDirection.Vertical;
  const isTight = size === ModalSize.Medium || room <= MODAL_SIZES.large;
  const fitsOneRow = buttons === undefined || buttons === 2;
  return isTight && !fitsOneRow ? ModalLayoutDirection.Vertical : footerButtonsDirection;
}

/** How far the content of a modal moves up for the keyboard of an iPhone, by the height of its window. */
export function getKeyboardOffset(windowHeight: number): number {
  if (windowHeight > 930) return 150;
  if (windowHeight > 840) return 75;
  return windowHeight > 667 ? 50 : -20;
}
