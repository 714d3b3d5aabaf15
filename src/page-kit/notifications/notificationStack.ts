/** ID of the banner for the server's general message, which stays when a screen's other notifications are cleared. */
export const INSTANT_MESSAGE_BANNER_ID = 'INSTANT_MESSAGE_BANNER_ID';

type ActionTypeNames = { add: string; remove: string; clear: string; removeCurrent: string };

export type NotificationAction<Item, Names extends ActionTypeNames> =
  | { type: Names['add']; payload: Item }
  | { type: Names['remove']; payload: string }
  | { type: Names['clear'] | Names['removeCurrent']; payload?: undefined };

/**
 * Creates the reducer for a stack of notifications, oldest first. The last one is displayed. Adding an existing ID
 * moves it to the end.
 */
export const createNotificationReducer =
  <Item extends { id: string }, const Names extends ActionTypeNames>(names: Names) =>
  (stack: readonly Item[] = [], action: NotificationAction<Item, Names>): readonly Item[] => {
    const { type, payload } = action;
    if (type === names.add) {
      const item = payload as Item;
      return [...stack.filter(({ id }) => id !== item.id), item];
    }
    if (type === names.remove) return stack.filter(({ id }) => id !== payload);
    if (type === names.removeCurrent) return stack.slice(0, -1);
    if (type === names.clear) return stack.filter(({ id }) => id === INSTANT_MESSAGE_BANNER_ID);
    return stack;
  };
