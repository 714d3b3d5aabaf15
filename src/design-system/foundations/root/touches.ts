const listeners = new Set<() => void>();

/** On phones: hears of each touch on the screen, as it begins. It goes on to what it is meant for. */
export function onTouch(hear: () => void): () => void {
  listeners.add(hear);
  return () => void listeners.delete(hear);
}

export const tellTouch = () => listeners.forEach((hear) => hear());
