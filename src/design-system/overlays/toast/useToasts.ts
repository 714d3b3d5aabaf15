import { ToastAction } from './enumerations';
import { type ToastMessage, useToastDispatch } from './ToastContext';

type SelfRemovingToast = Omit<ToastMessage, 'onClose' | 'onPress' | 'showId'> & {
  /** A press anywhere on it closes it, not only one on its button. */
  closeOnPress?: boolean;
};

let lastShowId = 0;
const createShowId = () => {
  lastShowId += 1;
  return lastShowId;
};

/** Toasts that remove themselves once they have closed. */
export function useToasts() {
  const dispatch = useToastDispatch();
  const remove = (id: string) => dispatch({ type: ToastAction.Remove, payload: id });
  return {
    /** Takes the place of an earlier one with the same id. */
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
