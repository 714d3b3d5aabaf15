import { type ViewStyle } from 'react-native';
import { type ElementPosition } from '../../foundations/root/RootViewProvider';
import { type LayoutSize } from '../../foundations/theme/zones';
import { TooltipPlacement } from './enumerations';

/** Between anchor and bubble: the arrow stands there. */
const GAP = 10;
/** The bubble's least distance from the sides of the window. */
export const BUBBLE_MARGIN = 8;
const ARROW_SIZE = 10;

/** Centres a bubble on its anchor as far as the window allows. Where only the other side has room, it goes there. */
export function getBubblePosition(anchor: ElementPosition, bubble: LayoutSize, preferredPlacement: TooltipPlacement) {
  const fitsAbove = anchor.startY - GAP >= bubble.height;
  const fitsBelow = anchor.windowHeight - anchor.endY - GAP >= bubble.height;
  const isAbove = fitsAbove === fitsBelow ? preferredPlacement === TooltipPlacement.Top : fitsAbove;

  const centre = anchor.startX + anchor.width / 2;
  const maxLeft = anchor.windowWidth - BUBBLE_MARGIN - bubble.width;
  const left = Math.max(BUBBLE_MARGIN, Math.min(centre - bubble.width / 2, maxLeft));
  const edge: ViewStyle = isAbove ? { bottom: anchor.windowHeight - anchor.startY + GAP } : { top: anchor.endY + GAP };
  return {
    placement: isAbove ? TooltipPlacement.Top : TooltipPlacement.Bottom,
    arrowPlacement: centre - left - ARROW_SIZE / 2,
    style: { left, ...edge },
  };
}
