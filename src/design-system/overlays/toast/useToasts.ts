import { ToastAction } from './enumerations';
import { type ToastMessage, useToastDispatch } from './ToastContext';

type PassingToast = Omit<ToastMessage, 'onClose' | 'onPress' | 'showing'> & {
  /** A press anywhere on it closes it, not only one on its button. */
  closesOnPress?: boolean;
};

let showings = 0;
const nextShowing = () => {
  showings += 1;
  return showings;
};

/** Toasts that remove themselves once they have closed. */
export function useToasts() {
  const dispatch = useToastDispatch();
  const remove = (id: string) => dispatch({ type: ToastAction.Remove, payload: id });
  return {
    /** Takes the place of an earlier one with the same id. */
    show({ closesOnPress = false, ...toast }: PassingToast) {
      const onClose = () => remove(toast.id);
      onClose();
      dispatch({
        type: ToastAction.Add,
        payload: { ...toast, showing: nextShowing(), onClose, onPress: closesOnPress ? onClose : undefined },
      });
    },
    remove,
  };
}
