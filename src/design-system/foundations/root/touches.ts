// On phones, where no page hears of all touches.
type Place = { x: number; y: number };

const listeners = new Set<() => void>();
let last: Place | undefined;

/** Hears of each touch on the screen, as it begins. It goes on to what it is meant for. */
export function onTouch(hear: () => void): () => void {
  listeners.add(hear);
  return () => void listeners.delete(hear);
}

export function tellTouch(place: Place) {
  last = place;
  listeners.forEach((hear) => hear());
}

/** Covers the place, or everything when that was in another window. */
type Cover = (place: Place, wasInWindow: boolean) => void;
const grounds = new Set<Cover>();

export function joinGrounds(cover: Cover): () => void {
  grounds.add(cover);
  return () => void grounds.delete(cover);
}

/** On all grounds, since none knows which one lies in front. */
export function coverLastTouch(wasInWindow: boolean) {
  if (last) for (const cover of grounds) cover(last, wasInWindow);
}
