import { now } from './clock';

export type TrackedEvent = { event: string; properties?: Record<string, unknown> };
export type EventTracker = { track(this: void, event: TrackedEvent): Promise<void> };
export type EventTrackerOptions = {
  /** Name of the operating system. */
  device: string;
  url: string;
  /** Identifies the part of the app that sends the events. */
  tag: string;
  getToken: () => Promise<string | undefined>;
};

/** Sends analytics events to the tracking service. `track` rejects if the event wasn't accepted. */
export function createEventTracker({ device, url, tag, getToken }: EventTrackerOptions): EventTracker {
  return {
    async track({ event, properties = {} }) {
      const token = await getToken();
      const response = await fetch(url, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json', ...(token && { Authorization: `Bearer ${token}` }) },
        body: JSON.stringify({ event, properties, device, tag, timestamp: new Date(now()).toISOString() }),
      });
      if (!response.ok) throw new Error(`Tracking an event failed with status ${response.status}`);
    },
  };
}
