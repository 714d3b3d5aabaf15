import { type ViewStyle } from 'react-native';
import { type ElementPosition } from '../../foundations/root/RootViewProvider';
import { type LayoutSize } from '../../foundations/theme/zones';
import { TooltipPlacement } from './enumerations';

/** Distance between the anchor and the bubble, in pixels. Leaves space for the arrow. */
const GAP = 10;
/** Minimum distance between the bubble and the sides of the window, in pixels. */
export const BUBBLE_MARGIN = 8;
const ARROW_SIZE = 10;

/**
 * Centres a bubble on its anchor, as far as the window allows. Flips it to the other side if only that side has enough
 * space.
 */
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
