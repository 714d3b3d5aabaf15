// On phones, where no page hears of all touches.
type TouchPoint = { x: number; y: number };

const touchListeners = new Set<() => void>();
let lastTouch: TouchPoint | undefined;

/** Hears of each touch on the screen, as it begins. It goes on to what it is meant for. */
export function subscribeToTouches(listener: () => void): () => void {
  touchListeners.add(listener);
  return () => void touchListeners.delete(listener);
}

export function reportTouch(point: TouchPoint) {
  lastTouch = point;
  touchListeners.forEach((listener) => listener());
}

/** Covers the place, or everything when that was in another window. */
type CoverTouchPoint = (point: TouchPoint, wasInOtherWindow: boolean) => void;
const coverHandlers = new Set<CoverTouchPoint>();

export function registerCoverHandler(handler: CoverTouchPoint): () => void {
  coverHandlers.add(handler);
  return () => void coverHandlers.delete(handler);
}

/** On all grounds, since none knows which one lies in front. */
export function coverLastTouch(wasInOtherWindow: boolean) {
  if (lastTouch) for (const handler of coverHandlers) handler(lastTouch, wasInOtherWindow);
}
