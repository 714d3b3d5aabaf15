// Only used on phones. Browsers track presses on the whole page instead.
type TouchPoint = { x: number; y: number };

const touchListeners = new Set<() => void>();
let lastTouch: TouchPoint | undefined;

/** Calls the listener at the start of each touch on the screen, without consuming the touch. */
export function subscribeToTouches(listener: () => void): () => void {
  touchListeners.add(listener);
  return () => void touchListeners.delete(listener);
}

export function reportTouch(point: TouchPoint) {
  lastTouch = point;
  touchListeners.forEach((listener) => listener());
}

/** Blocks taps near the point for a moment, or on the whole screen if the touch was in another window. */
type CoverTouchPoint = (point: TouchPoint, wasInOtherWindow: boolean) => void;
const coverHandlers = new Set<CoverTouchPoint>();

export function registerCoverHandler(handler: CoverTouchPoint): () => void {
  coverHandlers.add(handler);
  return () => void coverHandlers.delete(handler);
}

/** Covers the point in all containers, because none of them can tell which one is in front. */
export function coverLastTouch(wasInOtherWindow: boolean) {
  if (lastTouch) for (const handler of coverHandlers) handler(lastTouch, wasInOtherWindow);
}
