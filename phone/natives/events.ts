import { now } from './loop';
import type { Family, Props } from './shadowTree';

type Handler = (handle: unknown, type: string, payload: Props) => void;
type Listener = (family: Family, type: string, payload: Props) => void;

let handler: Handler;
const listeners: Listener[] = [];

/** Animations hear of an event before the script does. */
export const listenFirst = (listener: Listener) => void listeners.push(listener);

export const priorities = {
  unstable_DefaultEventPriority: 0,
  unstable_DiscreteEventPriority: 1,
  unstable_ContinuousEventPriority: 2,
  unstable_IdleEventPriority: 3,
};
let priority = priorities.unstable_DefaultEventPriority;

export const eventFunctions = {
  registerEventHandler: (next: Handler) => void (handler = next),
  unstable_getCurrentEventPriority: () => priority,
};

/** Tells the script of an event; within a turn of the loop only. */
export function dispatch(
  family: Family,
  type: string,
  payload: Props = {},
  as: 'default' | 'press' | 'move' = 'default',
) {
  for (const listener of listeners) listener(family, type, payload);
  priority = { default: 0, press: 1, move: 2 }[as];
  try {
    handler(family.handle, type, { target: family.tag, timeStamp: now(), ...payload });
  } finally {
    priority = 0;
  }
}
