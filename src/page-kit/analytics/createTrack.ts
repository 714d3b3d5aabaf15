import { after } from '~/platform/clock';
import { type EventTracker } from '~/platform/eventTracker';

type Properties = Record<string, unknown>;

/** The callback runs once: when the event has gone out or failed, and after a second at the latest. */
export type Track = (event: string, callback?: () => void, properties?: Properties) => Promise<void>;

/** Nobody waits longer for an event before going on. */
const PATIENCE_MS = 1000;

type Options = {
  tracker: EventTracker;
  /** What every event carries. */
  getCommonProperties: () => Promise<Properties>;
};

/** The `track` of funding and hub. What can't be sent is lost without a word. */
export const createTrack =
  ({ tracker, getCommonProperties }: Options): Track =>
  async (event, callback, properties) => {
    let isOver = false;
    const goOn = () => {
      if (isOver) return;
      isOver = true;
      callback?.();
    };
    const stopWaiting = after(PATIENCE_MS, goOn);
    try {
      await tracker.track({ event, properties: { ...properties, ...(await getCommonProperties()) } });
    } catch {
      // The user's way matters more than the event.
    }
    stopWaiting();
    goOn();
  };
