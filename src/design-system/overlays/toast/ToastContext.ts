import { createContext, useContext, type Dispatch } from 'react';
import { type Spacing } from '../../foundations/box/Box';
import { type IconName } from '../../foundations/icons/IconName';
import { ToastAction, type ToastAlignment, type ToastPlacement, type ToastSeverity } from './enumerations';

export interface ToastMessage {
  id: string;
  /** Tells it from an earlier one with its id, whose place it takes: it has its own time. */
  showId?: number;
  message?: string;
  /** Chooses icon and colour. */
  severity?: ToastSeverity;
  /** Shown where no severity is given. */
  icon?: `${IconName}`;
  iconColor?: string;
  placement: ToastPlacement;
  /** It showed at the other edge before, so it isn't read out again. The provider keeps a note of it. */
  hasMoved?: boolean;
  /** Without one the toast is centred, on small screens as wide as the screen. */
  alignment?: ToastAlignment;
  /** Around the stack; that of its oldest toast counts. */
  margin?: Spacing;
  /** Milliseconds until it closes by itself; 0 keeps it. */
  timeout?: number;
  autoHide?: boolean;
  /** A press on the toast keeps it until it is closed. */
  stopTimeoutOnContentPress?: boolean;
  action?: { label: string; onPress: () => void };
  onPress?: () => void;
  /** The toast has closed: the owner removes it. */
  onClose?: () => void;
  testID?: string;
}

export type ToastProviderAction =
  | { type: ToastAction.Add; payload: ToastMessage }
  | { type: ToastAction.Remove; payload: string }
  /** A `Toast` element has other properties; its toast keeps its place and its time. */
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

/** The toasts that are showing, in the order in which they came, and the dispatch that changes them. */
export type ToastContextValue = readonly [toasts: readonly ToastMessage[], dispatch: Dispatch<ToastProviderAction>];

export const ToastContext = createContext<ToastContextValue>([[], () => undefined]);

/** Apart from the list, so that whoever only posts isn't drawn again with every toast. */
export const ToastDispatchContext = createContext<ToastContextValue[1]>(() => undefined);

export const useToastDispatch = () => useContext(ToastDispatchContext);
