import { after, type Cancel } from '~/platform/clock';
import { DOUBLE_TAP_MS, REACH } from './doubleTap';

/** A hand hardly moves a mouse between two clicks. */
const MOUSE_REACH = 8;

/** The last press, wherever on the page it was. */
let press: PointerEvent | undefined;
const note = (event: PointerEvent) => void (press = event);

/** However often it is called, the page has one listener. */
export const followPresses = () => window.addEventListener('pointerdown', note, true);

const cover = document.createElement('div');
cover.dataset.testid = 'double_tap_shield';
for (const type of ['mousedown', 'click'])
  cover.addEventListener(type, (event) => {
    // The focus stays where it is, no text is selected, and what closes with a press elsewhere doesn't take it for one.
    event.preventDefault();
    event.stopPropagation();
  });
let end: Cancel | undefined;

/** Covers the place of the last press, above all else on the page. */
export function shieldPage() {
  // Keyboards press nothing twice.
  if (!press) return;
  const { clientX, clientY, pointerType } = press;
  const reach = pointerType === 'mouse' ? MOUSE_REACH : REACH;
  cover.style.cssText = `position: fixed; z-index: ${2 ** 31 - 1}; left: ${clientX - reach}px; top: ${clientY - reach}px;
    width: ${2 * reach}px; height: ${2 * reach}px`;
  document.body.append(cover);
  end?.();
  end = after(DOUBLE_TAP_MS, () => cover.remove());
}
