import { now } from './eventLoop';
import type { Props, ShadowNodeFamily } from './shadowTree';

type ViewEventHandler = (handle: unknown, type: string, payload: Props) => void;
type ViewEventListener = (family: ShadowNodeFamily, type: string, payload: Props) => void;

let handler: ViewEventHandler;
const nativeEventListeners: ViewEventListener[] = [];

/** Adds a listener that is called before the script receives an event. Used by animations. */
export const addNativeEventListener = (listener: ViewEventListener) => void nativeEventListeners.push(listener);

export const eventPriorities = {
  unstable_DefaultEventPriority: 0,
  unstable_DiscreteEventPriority: 1,
  unstable_ContinuousEventPriority: 2,
  unstable_IdleEventPriority: 3,
};
let priority = eventPriorities.unstable_DefaultEventPriority;

export const eventFunctions = {
  registerEventHandler: (next: ViewEventHandler) => void (handler = next),
  unstable_getCurrentEventPriority: () => priority,
};

/** Sends an event to the script. Must be called from a task of the event loop. */
export function dispatchViewEvent(
  family: ShadowNodeFamily,
  type: string,
  payload: Props = {},
  as: 'default' | 'press' | 'move' = 'default',
) {
  for (const listener of nativeEventListeners) listener(family, type, payload);
  priority = { default: 0, press: 1, move: 2 }[as];
  try {
    handler(family.handle, type, { target: family.tag, timeStamp: now(), ...payload });
  } finally {
    priority = 0;
  }
}
