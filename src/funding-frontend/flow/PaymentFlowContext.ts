import { createContext, useContext, useEffect, useLayoutEffect, useRef } from 'react';
import { type GetLastPaymentOutcome } from '../core/pages/lastPaymentOutcome';

/** What a flow shows in the bar above it. */
export type FlowNavigationBar = {
  label: string;
  isFirstStep: boolean;
  isLastStep: boolean;
  onBack: () => void;
  /** In place of that after an unknown outcome: the step before would let the same payment be sent again. */
  onStartOver?: () => void;
  /** Without padding, banner and scrolling, for a page in a web view. */
  noPadding?: boolean;
  /** What is added below comes into view by itself. */
  scrollsToNewContent?: boolean;
};

/** What a frame asks of a payment before it leads out of its step. */
export type FlowPayment = { isSending: () => boolean; getOutcome?: GetLastPaymentOutcome };

/** Reads the accounts between which money moves. Gives what shows them, and drops a choice that no longer holds. */
export type RefetchAccounts = () => Promise<() => void>;

type PaymentFlow = {
  /** What is left for the step between the bar and the device's keyboard. */
  pageHeight?: number;
  /** Without a bar the flow's own title shows. */
  setBar: (bar: FlowNavigationBar | undefined) => void;
  /** While one of them is sending, nothing leads out of the step. Gives what ends that. */
  addPayment: (payment: FlowPayment) => () => void;
  /** While it shows, nothing that fails takes it away. Gives what ends that. */
  addReceipt: () => () => void;
  /** Whether the customer has yet to see what became of a payment, or is looking at it. */
  isPaymentOpen: () => boolean;
  /** What became of the last one, until the next begins. */
  getLastPaymentOutcome: GetLastPaymentOutcome;
  /** For the frames around the step: what would take it away, such as a logout, waits meanwhile. */
  onSendingChange?: (isSending: boolean) => void;
  /** For the choices beside the step. They wait after an unknown outcome, too: whoever presses just then hasn't read it. */
  onLockChange?: (isLocked: boolean) => void;
  /** For a payment that was refused. */
  refetchAccounts?: RefetchAccounts;
  /** Leaves the flow for where it was opened from. */
  close: () => void;
};

/** Whoever frames a flow provides it; outside a frame there is no bar and nothing to close. */
export const PaymentFlowContext = createContext<PaymentFlow>({
  setBar: () => undefined,
  addPayment: () => () => undefined,
  addReceipt: () => () => undefined,
  isPaymentOpen: () => false,
  getLastPaymentOutcome: () => undefined,
  close: () => undefined,
});

export const usePaymentFlow = () => useContext(PaymentFlowContext);

/** For the first step of a payment: whoever gets there has seen what became of the last one. */
export function useClearLastPaymentOutcome(method?: string) {
  const { addPayment } = useContext(PaymentFlowContext);
  useEffect(() => (method ? addPayment({ isSending: () => false }) : undefined), [addPayment, method]);
}

/** Titles the flow's bar and takes its back button, as long as the step is mounted. */
export function useFlowNavigationBar({ onBack, onStartOver = onBack, ...bar }: FlowNavigationBar) {
  const { label, isFirstStep, isLastStep, noPadding, scrollsToNewContent } = bar;
  const { setBar } = useContext(PaymentFlowContext);
  const callbacks = useRef({ onBack, onStartAnew: onStartOver });
  useEffect(() => {
    callbacks.current = { onBack, onStartAnew: onStartOver };
  });
  // Before the step is painted, so that it never shows under the title of the one before.
  useLayoutEffect(() => {
    setBar({
      label,
      isFirstStep,
      isLastStep,
      noPadding,
      scrollsToNewContent,
      onBack: () => callbacks.current.onBack(),
      onStartOver: () => callbacks.current.onStartAnew(),
    });
    return () => setBar(undefined);
  }, [setBar, label, isFirstStep, isLastStep, noPadding, scrollsToNewContent]);
}
