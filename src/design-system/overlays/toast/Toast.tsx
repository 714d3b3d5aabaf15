import { useEffect, useId } from 'react';
import { ToastAction } from './enumerations';
import { useToastDispatch, type ToastMessage } from './ToastContext';

export interface ToastProps extends Omit<ToastMessage, 'id'> {
  visible?: boolean;
}

/** A toast that shows in the nearest `ToastProvider` for as long as this element is mounted and visible. */
export function Toast(props: ToastProps) {
  const id = useId();
  const dispatch = useToastDispatch();
  useEffect(() => {
    const { visible, ...message } = props;
    if (!visible) return undefined;
    dispatch({ type: ToastAction.Add, payload: { ...message, id } });
    return () => dispatch({ type: ToastAction.Remove, payload: id });
  }, [dispatch, id, props]);
  return null;
}
