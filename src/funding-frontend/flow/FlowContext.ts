import { createContext, useContext, useEffect, useLayoutEffect, useRef } from 'react';
import { type TellLastPayment } from '../core/pages/lastPayment';

/** What a flow shows in the bar above it. */
export type FlowBar = {
  label: string;
  isFirstStep: boolean;
  isLastStep: boolean;
  onBack: () => void;
  /** In place of that after an unknown outcome: the step before would let the same payment be sent again. */
  onStartAnew?: () => void;
  /** Without padding, banner and scrolling, for a page in a web view. */
  noPadding?: boolean;
  /** What is added below comes into view by itself. */
  followsContent?: boolean;
};

/** What a frame asks of a payment before it leads out of its step. */
export type FlowPayment = { isSending: () => boolean; fate?: TellLastPayment };

/** Reads the accounts between which money moves. Gives what shows them, and drops a choice that no longer holds. */
export type ReadAnew = () => Promise<() => void>;

type Flow = {
  /** What is left for the step between the bar and the device's keyboard. */
  pageHeight?: number;
  /** Without a bar the flow's own title shows. */
  setBar: (bar: FlowBar | undefined) => void;
  /** While one of them is sending, nothing leads out of the step. Gives what ends that. */
  addPayment: (payment: FlowPayment) => () => void;
  /** While it shows, nothing that fails takes it away. Gives what ends that. */
  addReceipt: () => () => void;
  /** Whether the customer has yet to see what became of a payment, or is looking at it. */
  isPaymentOpen: () => boolean;
  /** What became of the last one, until the next begins. */
  lastPayment: TellLastPayment;
  /** For the frames around the step: what would take it away, such as a logout, waits meanwhile. */
  onSendingChange?: (isSending: boolean) => void;
  /** For the choices beside the step. They wait after an unknown outcome, too: whoever presses just then hasn't read it. */
  onLockChange?: (isLocked: boolean) => void;
  /** For a payment that was refused. */
  readAnew?: ReadAnew;
  /** Leaves the flow for where it was opened from. */
  close: () => void;
};

/** Whoever frames a flow provides it; outside a frame there is no bar and nothing to close. */
export const FlowContext = createContext<Flow>({
  setBar: () => undefined,
  addPayment: () => () => undefined,
  addReceipt: () => () => undefined,
  isPaymentOpen: () => false,
  lastPayment: () => undefined,
  close: () => undefined,
});

export const useFlow = () => useContext(FlowContext);

/** For the first step of a payment: whoever gets there has seen what became of the last one. */
export function useNextPayment(method?: string) {
  const { addPayment } = useContext(FlowContext);
  useEffect(() => (method ? addPayment({ isSending: () => false }) : undefined), [addPayment, method]);
}

/** Titles the flow's bar and takes its back button, as long as the step is mounted. */
export function useFlowBar({ onBack, onStartAnew = onBack, ...bar }: FlowBar) {
  const { label, isFirstStep, isLastStep, noPadding, followsContent } = bar;
  const { setBar } = useContext(FlowContext);
  const newest = useRef({ onBack, onStartAnew });
  useEffect(() => {
    newest.current = { onBack, onStartAnew };
  });
  // Before the step is painted, so that it never shows under the title of the one before.
  useLayoutEffect(() => {
    setBar({
      label,
      isFirstStep,
      isLastStep,
      noPadding,
      followsContent,
      onBack: () => newest.current.onBack(),
      onStartAnew: () => newest.current.onStartAnew(),
    });
    return () => setBar(undefined);
  }, [setBar, label, isFirstStep, isLastStep, noPadding, followsContent]);
}
