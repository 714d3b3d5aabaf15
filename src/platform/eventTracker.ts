import { now } from './clock';

export type TrackedEvent = { event: string; properties?: Record<string, unknown> };
export type EventTracker = { track(this: void, event: TrackedEvent): Promise<void> };
export type EventTrackerOptions = {
  /** The operating system's name. */
  device: string;
  url: string;
  /** Names the part of the app that the events come from. */
  tag: string;
  getToken: () => Promise<string | undefined>;
};

/** Sends what the user sees and does to the tracking address. `track` rejects when the event didn't arrive. */
export function createEventTracker({ device, url, tag, getToken }: EventTrackerOptions): EventTracker {
  return {
    async track({ event, properties = {} }) {
      const token = await getToken();
      const response = await fetch(url, {
        method: 'POST',
        headers: { 'Content-Type': 'application/json', ...(token && { Authorization: `Bearer ${token}` }) },
        body: JSON.stringify({ event, properties, device, tag, timestamp: new Date(now()).toISOString() }),
      });
      if (!response.ok) throw new Error(`Tracking an event was answered with ${response.status}`);
    },
  };
}
