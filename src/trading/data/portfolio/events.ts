/** Events exchanged between screens. */
export const Events = { TAB_CHANGE: 'TAB_CHANGE', PORTFOLIO_SELECTED: 'PORTFOLIO_SELECTED' } as const;
export type Events = keyof typeof Events;

type Listener = (value: unknown) => void;
const listeners = new Map<Events, Set<Listener>>();

export const eventEmitter = {
  addListener(event: Events, listener: Listener) {
    const eventListeners = listeners.get(event) ?? new Set();
    listeners.set(event, eventListeners.add(listener));
  },
  removeListener(event: Events, listener: Listener) {
    listeners.get(event)?.delete(listener);
  },
  emit(event: Events, value?: unknown) {
    // Iterate over a copy, so that listeners added during this event are only called for the next one.
    Array.from(listeners.get(event) ?? []).forEach((listener) => listener(value));
  },
};
