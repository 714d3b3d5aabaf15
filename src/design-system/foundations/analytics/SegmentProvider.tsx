/*
 * Hands an event tracker down through React context. The provider creates it from its own props,
 * apart from `children`, and `useSegment` reads it.
 */
import { createContext, useContext, type ReactNode } from 'react';
import { createEventTracker, type EventTracker, type EventTrackerOptions } from '~/platform/eventTracker';

/**
 * Returns a resolved promise, so callers can await `track` even without a provider.
 */
const noopTracker: EventTracker = { track: () => Promise.resolve() };
const SegmentContext = createContext(noopTracker);

export interface SegmentProviderProps extends EventTrackerOptions {
  children?: ReactNode;
}

export function SegmentProvider({ children, ...options }: SegmentProviderProps) {
  return <SegmentContext value={createEventTracker(options)}>{children}</SegmentContext>;
}

/** Returns the nearest provider's tracker. Without a provider, events are discarded. */
export const useSegment = (): EventTracker => useContext(SegmentContext);
