import { after, type Cancel } from '~/platform/clock';
import { DOUBLE_TAP_MS, REACH } from './doubleTap';

/** A hand hardly moves a mouse between two clicks. */
const MOUSE_REACH = 8;

/** The last press, wherever on the page it was. */
let press: PointerEvent | undefined;
let isClickToCome = false;
const begin = (event: PointerEvent) => {
  press = event;
  isClickToCome = true;
};
const end = () => void (isClickToCome = false);

/** A mouse that moves a little as it presses would select a letter, and a press that selects isn't taken for one. */
function selectNothing(event: Event) {
  const start = event.target instanceof Element ? event.target : (event.target as Node).parentElement;
  const isPressed = start && getComputedStyle(start).cursor === 'pointer' && !start.matches('input, textarea');
  if (isPressed) event.preventDefault();
}

/** However often it is called, the page has one listener for each. */
export function followPresses() {
  document.addEventListener('selectstart', selectNothing);
  window.addEventListener('pointerdown', begin, true);
  window.addEventListener('click', end, true);
}

const cover = document.createElement('div');
cover.dataset.testid = 'double_tap_shield';
for (const type of ['mousedown', 'click'])
  cover.addEventListener(type, (event) => {
    // The focus stays where it is, no text is selected, and what closes with a press elsewhere doesn't take it for one.
    event.preventDefault();
    event.stopPropagation();
  });
let stopRemoval: Cancel | undefined;

/** The cover lies above all else on the page. */
export function shieldPress(_wasInWindow = false) {
  // Keyboards press nothing twice.
  if (!press) return;
  const { clientX, clientY, pointerType } = press;
  const reach = pointerType === 'mouse' ? MOUSE_REACH : REACH;
  cover.style.cssText = `position: fixed; z-index: ${2 ** 31 - 1}; left: ${clientX - reach}px; top: ${clientY - reach}px;
    width: ${2 * reach}px; height: ${2 * reach}px`;
  document.body.append(cover);
  stopRemoval?.();
  stopRemoval = after(DOUBLE_TAP_MS, () => cover.remove());
}

/** A mouse clicks only on what it went down on. So a click that is on its way counts, and the cover waits for it. */
export function shieldMove() {
  if (isClickToCome && press?.pointerType === 'mouse')
    window.addEventListener('click', () => shieldPress(), { capture: true, once: true });
  else shieldPress();
}
