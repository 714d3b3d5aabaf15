/*
 * Defines the items and actions of the inline notification stack and the context through which
 * they are dispatched. The reducer comes from a shared factory and is given this stack's own
 * action names. `InlineNotificationWrapper` runs the reducer and provides its dispatch function,
 * which components get from the hook below.
 */
import { createContext, type ReactNode, useContext } from 'react';
import { type InlineNotificationStatus, type InlineNotificationType } from '~/design-system/funding';
import { createNotificationReducer, type NotificationAction } from '~/page-kit';

/**
 * The wrapper uses `id` as the React key. It shows a link only if `actionLabel` is set, so
 * `actionOnPress` has no effect alone.
 */
export type InlineNotificationItem = {
  id: string;
  status: InlineNotificationStatus;
  type: InlineNotificationType;
  title: string;
  body: ReactNode;
  actionLabel?: string;
  actionOnPress?: () => void;
  /** If omitted, the notification has no close button. */
  onClose?: () => void;
};

export const InlineNotificationActionType = {
  ADD_NOTIFICATION: 'show_notification',
  REMOVE_NOTIFICATION: 'hide_notification',
  CLEAR_NOTIFICATIONS: 'clear_notifications',
  REMOVE_CURRENT_NOTIFICATION: 'hide_current_notification',
} as const;

/**
 * Maps the operations of the shared reducer to the action types above. `as const` keeps the
 * literal strings, from which the action type is derived.
 */
const actionTypeNames = {
  add: InlineNotificationActionType.ADD_NOTIFICATION,
  remove: InlineNotificationActionType.REMOVE_NOTIFICATION,
  clear: InlineNotificationActionType.CLEAR_NOTIFICATIONS,
  removeCurrent: InlineNotificationActionType.REMOVE_CURRENT_NOTIFICATION,
} as const;
export type InlineNotificationAction = NotificationAction<InlineNotificationItem, typeof actionTypeNames>;

export const inlineNotificationReducer = createNotificationReducer<InlineNotificationItem, typeof actionTypeNames>(
  actionTypeNames,
);

/**
 * The default does nothing, so a component can dispatch outside a wrapper without failing.
 */
export const InlineNotificationContext = createContext<(action: InlineNotificationAction) => void>(() => null);

/** Returns the dispatch function for the page's inline notifications. No-op without an `InlineNotificationWrapper`. */
export const useInlineNotificationDispatch = () => useContext(InlineNotificationContext);
