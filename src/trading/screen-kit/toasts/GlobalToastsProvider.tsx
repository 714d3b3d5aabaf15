import { createContext, type ReactNode, useContext, useState } from 'react';
import { type ToastSeverity } from '~/design-system';
import { getElapsedTime } from '~/platform/clock';

export type GlobalToast = {
  id: number;
  postedAt: number;
  /** In the user's language. */
  message: string;
  severity?: ToastSeverity;
  /** In grid units: top, right, bottom, left. */
  margin?: [number, number, number, number];
  iconColor?: string;
  onPress?: () => void;
};

type ToastsContextValue = { toastsShowing: readonly GlobalToast[]; closeToast: (id: number) => void };
export type ShowToast = (message: string, options?: Omit<GlobalToast, 'id' | 'postedAt' | 'message'>) => void;

export const GlobalToastsDataContext = createContext<ToastsContextValue>({
  toastsShowing: [],
  closeToast: () => undefined,
});
const ShowToastContext = createContext<ShowToast>(() => undefined);

/** Keeps the notices that show at the foot of the app, whatever screen is in use. */
export function GlobalToastsProvider({ children }: { children?: ReactNode }) {
  const [toastsShowing, setToasts] = useState<readonly GlobalToast[]>([]);
  // Made once: whoever posts must not be drawn again by each notice.
  const [{ showToast, closeToast }] = useState(() => {
    let lastId = 0;
    return {
      showToast: ((message, options) => {
        lastId += 1;
        const toast = { ...options, id: lastId, postedAt: getElapsedTime(), message };
        setToasts((toasts) => [...toasts, toast]);
      }) satisfies ShowToast,
      closeToast: (id: number) => setToasts((toasts) => toasts.filter((toast) => toast.id !== id)),
    };
  });
  return (
    <ShowToastContext value={showToast}>
      <GlobalToastsDataContext value={{ toastsShowing, closeToast }}>{children}</GlobalToastsDataContext>
    </ShowToastContext>
  );
}

/** Shows a notice: `toast(lang('done'), { severity: ToastSeverity.Success })`. */
export const useGlobalToasts = (): ShowToast => useContext(ShowToastContext);
