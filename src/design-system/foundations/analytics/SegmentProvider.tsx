import { createContext, useContext, type ReactNode } from 'react';
import { createEventTracker, type EventTracker, type EventTrackerOptions } from '~/platform/eventTracker';

const noopTracker: EventTracker = { track: () => Promise.resolve() };
const SegmentContext = createContext(noopTracker);

export interface SegmentProviderProps extends EventTrackerOptions {
  children?: ReactNode;
}

/** Tells its subtree where to send analytics events. */
export function SegmentProvider({ children, ...options }: SegmentProviderProps) {
  return <SegmentContext value={createEventTracker(options)}>{children}</SegmentContext>;
}

/** The tracker of the nearest provider; without one, events go nowhere. */
export const useSegment = (): EventTracker => useContext(SegmentContext);
