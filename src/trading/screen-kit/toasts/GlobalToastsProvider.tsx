import { createContext, type ReactNode, useContext, useState } from 'react';
import { type ToastSeverity } from '~/design-system';
import { getElapsedTime } from '~/platform/clock';

export type GlobalToast = {
  id: number;
  postedAt: number;
  /** Localised message. */
  message: string;
  severity?: ToastSeverity;
  /** Top, right, bottom and left margin in grid units. */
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

/** Manages app-wide toasts, which remain visible when the user switches screens. */
export function GlobalToastsProvider({ children }: { children?: ReactNode }) {
  const [toastsShowing, setToasts] = useState<readonly GlobalToast[]>([]);
  // Keep these functions stable, because components that show toasts would otherwise re-render with every toast.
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

/** Returns a function that shows a toast: `toast(lang('done'), { severity: ToastSeverity.Success })`. */
export const useGlobalToasts = (): ShowToast => useContext(ShowToastContext);
