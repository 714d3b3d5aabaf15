import { runAfter } from '~/platform/clock';
import { type EventTracker } from '~/platform/eventTracker';

type EventProperties = Record<string, unknown>;

export type TrackEvent = (event: string, callback?: () => void, properties?: EventProperties) => Promise<void>;

/** Maximum time for which an event may delay the user, in milliseconds. */
const CALLBACK_TIMEOUT_MS = 1000;

type TrackOptions = {
  tracker: EventTracker;
  /** Returns the properties that are added to every event. */
  getCommonProperties: () => Promise<EventProperties>;
};

/**
 * Creates the `track` function for the funding or hub pages. The callback runs exactly once, when the event has been
 * sent or has failed, or after one second. Events that can't be sent are dropped silently.
 */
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
      // A failed event must not block the user.
    }
    stopWaiting();
    runCallback();
  };
