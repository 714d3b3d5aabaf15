import { ToastAction } from './enumerations';
import { type ToastMessage, useToastDispatch } from './ToastContext';

type SelfRemovingToast = Omit<ToastMessage, 'onClose' | 'onPress' | 'showId'> & {
  /** Whether a press anywhere on the toast closes it, not only on the close button. */
  closeOnPress?: boolean;
};

let lastShowId = 0;
const createShowId = () => {
  lastShowId += 1;
  return lastShowId;
};

/** Returns functions that show and remove toasts. The toasts remove themselves after they have closed. */
export function useToasts() {
  const dispatch = useToastDispatch();
  const remove = (id: string) => dispatch({ type: ToastAction.Remove, payload: id });
  return {
    /** Replaces an earlier toast with the same ID. */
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
