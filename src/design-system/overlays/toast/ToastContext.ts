import { createContext, useContext, type Dispatch } from 'react';
import { type Spacing } from '../../foundations/box/Box';
import { type IconName } from '../../foundations/icons/IconName';
import { ToastAction, type ToastAlignment, type ToastPlacement, type ToastSeverity } from './enumerations';

export interface ToastMessage {
  id: string;
  /** Distinguishes the toast from an earlier one with the same ID, so that it gets its own timer. */
  showId?: number;
  message?: string;
  /** Determines the icon and its colour. */
  severity?: ToastSeverity;
  /** Displayed if `severity` is omitted. */
  icon?: `${IconName}`;
  iconColor?: string;
  placement: ToastPlacement;
  /** Whether the toast has moved from the other edge, so that it isn't announced again. Set by the provider. */
  hasMoved?: boolean;
  /**
   * If omitted, the toast is centred or, in the older design, fills the screen width. On small screens, toasts in the
   * current design always fill it.
   */
  alignment?: ToastAlignment;
  /** Margin around the whole stack. The oldest toast determines it. */
  margin?: Spacing;
  /** Time until the toast closes automatically, in milliseconds. If 0, it stays open. */
  timeout?: number;
  autoHide?: boolean;
  /** Whether pressing the toast keeps it open until the user closes it. */
  stopTimeoutOnContentPress?: boolean;
  action?: { label: string; onPress: () => void };
  onPress?: () => void;
  /** Called when the toast has closed and has to be removed from the list. */
  onClose?: () => void;
  testID?: string;
}

export type ToastProviderAction =
  | { type: ToastAction.Add; payload: ToastMessage }
  | { type: ToastAction.Remove; payload: string }
  /** Updates the toast of a mounted `Toast` component. It keeps its position in the list and its remaining time. */
  | { type: 'change'; payload: ToastMessage };

export function toastProviderReducer(toasts: readonly ToastMessage[], action: ToastProviderAction) {
  if (action.type === ToastAction.Add) return [...toasts, action.payload];
  if (action.type === ToastAction.Remove) return toasts.filter(({ id }) => id !== action.payload);
  if (action.type === 'change')
    return toasts.map((toast) => (toast.id === action.payload.id ? updateToast(toast, action.payload) : toast));
  return toasts;
}

const updateToast = (previous: ToastMessage, next: ToastMessage): ToastMessage => ({
  ...next,
  hasMoved: previous.hasMoved || previous.placement !== next.placement,
});

/** Visible toasts in insertion order, and the function that changes them. */
export type ToastContextValue = readonly [toasts: readonly ToastMessage[], dispatch: Dispatch<ToastProviderAction>];

export const ToastContext = createContext<ToastContextValue>([[], () => undefined]);

/** Separate from the list, so that components that only add toasts aren't re-rendered for each toast. */
export const ToastDispatchContext = createContext<ToastContextValue[1]>(() => undefined);

export const useToastDispatch = () => useContext(ToastDispatchContext);
