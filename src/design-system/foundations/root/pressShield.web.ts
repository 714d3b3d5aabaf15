import { type Cancel, runAfter } from '~/platform/clock';
import { DOUBLE_TAP_MS, DOUBLE_TAP_RADIUS } from './doubleTap';

/** A hand hardly moves a mouse between two clicks. */
const MOUSE_RADIUS = 8;

/** The last press, wherever on the page it was. */
let lastPress: PointerEvent | undefined;
let isClickPending = false;
const handlePointerDown = (event: PointerEvent) => {
  lastPress = event;
  isClickPending = true;
};
const handleClick = () => void (isClickPending = false);

/** A mouse that moves a little as it presses would select a letter, and a press that selects isn't taken for one. */
function preventTextSelection(event: Event) {
  const element = event.target instanceof Element ? event.target : (event.target as Node).parentElement;
  const isPressed = element && getComputedStyle(element).cursor === 'pointer' && !element.matches('input, textarea');
  if (isPressed) event.preventDefault();
}

/** However often it is called, the page has one listener for each. */
export function trackPresses() {
  document.addEventListener('selectstart', preventTextSelection);
  window.addEventListener('pointerdown', handlePointerDown, true);
  window.addEventListener('click', handleClick, true);
}

const shieldElement = document.createElement('div');
shieldElement.dataset.testid = 'double_tap_shield';
for (const type of ['mousedown', 'click'])
  shieldElement.addEventListener(type, (event) => {
    // The focus stays where it is, no text is selected, and what closes with a press elsewhere doesn't take it for one.
    event.preventDefault();
    event.stopPropagation();
  });
let cancelRemoval: Cancel | undefined;

/** The cover lies above all else on the page. */
export function shieldAgainstDoubleTap(_wasInOtherWindow = false) {
  // Keyboards press nothing twice.
  if (!lastPress) return;
  const { clientX, clientY, pointerType } = lastPress;
  const radius = pointerType === 'mouse' ? MOUSE_RADIUS : DOUBLE_TAP_RADIUS;
  shieldElement.style.cssText = `position: fixed; z-index: ${2 ** 31 - 1}; left: ${clientX - radius}px; top: ${clientY - radius}px;
    width: ${2 * radius}px; height: ${2 * radius}px`;
  document.body.append(shieldElement);
  cancelRemoval?.();
  cancelRemoval = runAfter(DOUBLE_TAP_MS, () => shieldElement.remove());
}

/** A mouse clicks only on what it went down on. So a click that is on its way counts, and the cover waits for it. */
export function shieldMovedContent() {
  if (isClickPending && lastPress?.pointerType === 'mouse')
    window.addEventListener('click', () => shieldAgainstDoubleTap(), { capture: true, once: true });
  else shieldAgainstDoubleTap();
}
