/*
 * Ties an entry in the provider's toast list to the lifetime of a component, through dispatched
 * actions with a stable ID.
 */
import { useEffect, useEffectEvent, useId } from 'react';
import { ToastAction } from './enumerations';
import { useToastDispatch, type ToastMessage } from './ToastContext';

export interface ToastProps extends Omit<ToastMessage, 'id'> {
  visible?: boolean;
}

/** Displays a toast in the nearest `ToastProvider` while mounted and `visible`. */
export function Toast({ visible, ...message }: ToastProps) {
  const id = useId();
  const dispatch = useToastDispatch();
  // Reads the latest message without being a dependency, so a new text doesn't remove and re-add
  // the toast.
  const add = useEffectEvent(() => dispatch({ type: ToastAction.Add, payload: { ...message, id } }));
  useEffect(() => {
    if (!visible) return undefined;
    add();
    return () => dispatch({ type: ToastAction.Remove, payload: id });
  }, [dispatch, id, visible]);
  // Runs after each render to pass on new props. This doesn't loop, because `Toast` reads only the
  // dispatch context, which list changes leave alone.
  useEffect(() => {
    if (visible) dispatch({ type: 'change', payload: { ...message, id } });
  });
  return null;
}
