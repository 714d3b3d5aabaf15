import { ToastAction } from './enumerations';
import { type ToastMessage, useToastDispatch } from './ToastContext';

type SelfRemovingToast = Omit<ToastMessage, 'onClose' | 'onPress' | 'showId'> & {
  /** Whether the toast closes when the user presses anywhere on it, instead of only on the close button. */
  closeOnPress?: boolean;
};

let lastShowId = 0;
const createShowId = () => {
  lastShowId += 1;
  return lastShowId;
};

/** Returns functions that show and remove toasts. Toasts are removed automatically after closing. */
export function useToasts() {
  const dispatch = useToastDispatch();
  const remove = (id: string) => dispatch({ type: ToastAction.Remove, payload: id });
  return {
    /** Replaces any toast with the same ID. */
    show({ closeOnPress = false, ...toast }: SelfRemovingToast) {
      const onClose = () => remove(toast.id);
      onClose();
      dispatch({
        type: ToastAction.Add,
        payload: { ...toast, showId: createShowId(), onClose, onPress: closeOnPress ? onClose : undefined },
      });
    },
    remove,
  };
}
