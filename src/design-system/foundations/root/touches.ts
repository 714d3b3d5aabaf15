// On phones, where no page hears of all touches.
type TouchPoint = { x: number; y: number };

const touchListeners = new Set<() => void>();
let lastTouch: TouchPoint | undefined;

/** Hears of each touch on the screen, as it begins. It goes on to what it is meant for. */
export function subscribeToTouches(hear: () => void): () => void {
  touchListeners.add(hear);
  return () => void touchListeners.delete(hear);
}

export function reportTouch(place: TouchPoint) {
  lastTouch = place;
  touchListeners.forEach((hear) => hear());
}

/** Covers the place, or everything when that was in another window. */
type CoverTouchPoint = (place: TouchPoint, wasInWindow: boolean) => void;
const coverHandlers = new Set<CoverTouchPoint>();

export function registerCoverHandler(cover: CoverTouchPoint): () => void {
  coverHandlers.add(cover);
  return () => void coverHandlers.delete(cover);
}

/** On all grounds, since none knows which one lies in front. */
export function coverLastTouch(wasInWindow: boolean) {
  if (lastTouch) for (const cover of coverHandlers) cover(lastTouch, wasInWindow);
}
