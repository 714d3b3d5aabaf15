import { type Cancel, runAfter } from '~/platform/clock';
import { DOUBLE_TAP_MS, DOUBLE_TAP_RADIUS } from './doubleTap';

/** Cover radius for mouse clicks, in pixels. A mouse hardly moves between two clicks. */
const MOUSE_RADIUS = 8;

/** Last press anywhere on the page. */
let lastPress: PointerEvent | undefined;
let isClickPending = false;
const handlePointerDown = (event: PointerEvent) => {
  lastPress = event;
  isClickPending = true;
};
const handleClick = () => void (isClickPending = false);

/**
 * Prevents text selection during a press. Otherwise, a slight mouse movement would select text, and the press would be
 * ignored.
 */
function preventTextSelection(event: Event) {
  const element = event.target instanceof Element ? event.target : (event.target as Node).parentElement;
  const isPressed = element && getComputedStyle(element).cursor === 'pointer' && !element.matches('input, textarea');
  if (isPressed) event.preventDefault();
}

/** Idempotent, because browsers add the same listener only once. */
export function trackPresses() {
  document.addEventListener('selectstart', preventTextSelection);
  window.addEventListener('pointerdown', handlePointerDown, true);
  window.addEventListener('click', handleClick, true);
}

const shieldElement = document.createElement('div');
shieldElement.dataset.testid = 'double_tap_shield';
for (const type of ['mousedown', 'click'])
  shieldElement.addEventListener(type, (event) => {
    // Keeps focus in place, prevents text selection, and keeps overlays from closing on an outside press.
    event.preventDefault();
    event.stopPropagation();
  });
let cancelRemoval: Cancel | undefined;

/** Places the cover above everything else on the page. */
export function shieldAgainstDoubleTap(_wasInOtherWindow = false) {
  // There has been no pointer press yet, for example because the user only uses the keyboard.
  if (!lastPress) return;
  const { clientX, clientY, pointerType } = lastPress;
  const radius = pointerType === 'mouse' ? MOUSE_RADIUS : DOUBLE_TAP_RADIUS;
  shieldElement.style.cssText = `position: fixed; z-index: ${2 ** 31 - 1}; left: ${clientX - radius}px; top: ${clientY - radius}px;
    width: ${2 * radius}px; height: ${2 * radius}px`;
  document.body.append(shieldElement);
  cancelRemoval?.();
  cancelRemoval = runAfter(DOUBLE_TAP_MS, () => shieldElement.remove());
}

/**
 * Like `shieldAgainstDoubleTap`, but waits for a pending mouse click. Browsers fire a click only if the button was
 * pressed and released on the same element, so an earlier cover would prevent it.
 */
export function shieldMovedContent() {
  if (isClickPending && lastPress?.pointerType === 'mouse')
    window.addEventListener('click', () => shieldAgainstDoubleTap(), { capture: true, once: true });
  else shieldAgainstDoubleTap();
}
