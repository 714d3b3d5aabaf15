import { runAfter } from '~/platform/clock';
import { type EventTracker } from '~/platform/eventTracker';

type EventProperties = Record<string, unknown>;

/** The callback runs once: when the event has gone out or failed, and after a second at the latest. */
export type TrackEvent = (event: string, callback?: () => void, properties?: EventProperties) => Promise<void>;

/** Nobody waits longer for an event before going on. */
const CALLBACK_TIMEOUT_MS = 1000;

type TrackOptions = {
  tracker: EventTracker;
  /** What every event carries. */
  getCommonProperties: () => Promise<EventProperties>;
};

/** The `track` of funding and hub. What can't be sent is lost without a word. */
export const createTrackFunction =
  ({ tracker, getCommonProperties }: TrackOptions): TrackEvent =>
  async (event, callback, properties) => {
    let hasRun = false;
    const runCallback = () => {
      if (hasRun) return;
      hasRun = true;
      callback?.();
    };
    const stopWaiting = runAfter(CALLBACK_TIMEOUT_MS, runCallback);
    try {
      await tracker.track({ event, properties: { ...properties, ...(await getCommonProperties()) } });
    } catch {
      // The user's way matters more than the event.
    }
    stopWaiting();
    runCallback();
  };
