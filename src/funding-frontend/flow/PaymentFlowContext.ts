import { createContext, useContext, useEffect, useLayoutEffect, useRef } from 'react';
import { type GetLastPaymentOutcome } from '../core/pages/lastPaymentOutcome';

/** Navigation bar of a flow, defined by the current step. */
export type FlowNavigationBar = {
  label: string;
  isFirstStep: boolean;
  isLastStep: boolean;
  onBack: () => void;
  /**
   * Replaces `onBack` after an unknown outcome, because the previous step would let the user send the same payment
   * again.
   */
  onStartOver?: () => void;
  /** Removes padding, banners and scrolling, for content that fills the page, such as a web view. */
  noPadding?: boolean;
  /** Scrolls automatically to content that is added at the end. */
  scrollsToNewContent?: boolean;
};

/** Payment in one of the flow's steps. The flow checks it before the user can leave the step. */
export type FlowPayment = { isSending: () => boolean; getOutcome?: GetLastPaymentOutcome };

/**
 * Refetches the accounts that are involved in a payment. Resolves to a function that stores them in the flow's state
 * and clears a selection that is no longer valid.
 */
export type RefetchAccounts = () => Promise<() => void>;

type PaymentFlow = {
  /** Height between the navigation bar and the on-screen keyboard. */
  pageHeight?: number;
  /** Sets the navigation bar for the current step. Pass undefined to restore the flow's default bar. */
  setNavigationBar: (bar: FlowNavigationBar | undefined) => void;
  /**
   * Registers a payment. The user can't leave the step while the payment is being sent. Returns a function that removes
   * the payment.
   */
  addPayment: (payment: FlowPayment) => () => void;
  /**
   * Registers a receipt. Errors don't replace the receipt while it is visible. Returns a function that unregisters it.
   */
  addReceipt: () => () => void;
  /** Whether a payment is being sent, or the user hasn't yet moved on from a successful or unknown outcome. */
  isPaymentOpen: () => boolean;
  /** Returns the outcome of the last payment, until the user has seen its receipt or starts another payment. */
  getLastPaymentOutcome: GetLastPaymentOutcome;
  /**
   * Called when a payment request starts or ends, so that the surrounding page can delay anything that would close the
   * step, such as a logout.
   */
  onSendingChange?: (isSending: boolean) => void;
  /**
   * In the one-step layout, called to lock or unlock the selection of account and payment method, which is next to the
   * payment. The selection also stays locked after an unknown outcome, because the user may not have read the warning
   * yet.
   */
  onLockChange?: (isLocked: boolean) => void;
  /** Called after a refused payment. */
  refetchAccounts?: RefetchAccounts;
  /** Closes the flow and returns to where it was opened. */
  close: () => void;
};

/**
 * Connects the steps of a flow to the page around them. The functions do nothing by default, because there may be no
 * navigation bar to update.
 */
export const PaymentFlowContext = createContext<PaymentFlow>({
  setNavigationBar: () => undefined,
  addPayment: () => () => undefined,
  addReceipt: () => () => undefined,
  isPaymentOpen: () => false,
  getLastPaymentOutcome: () => undefined,
  close: () => undefined,
});

export const usePaymentFlow = () => useContext(PaymentFlowContext);

/**
 * Clears the last payment's outcome when the first step of another payment opens, because the user has seen it by then.
 */
export function useClearLastPaymentOutcome(method?: string) {
  const { addPayment } = useContext(PaymentFlowContext);
  useEffect(() => (method ? addPayment({ isSending: () => false }) : undefined), [addPayment, method]);
}

/** Sets the flow's navigation bar while the step is mounted. */
export function useFlowNavigationBar({ onBack, onStartOver = onBack, ...bar }: FlowNavigationBar) {
  const { label, isFirstStep, isLastStep, noPadding, scrollsToNewContent } = bar;
  const { setNavigationBar } = useContext(PaymentFlowContext);
  const callbacks = useRef({ onBack, onStartOver });
  useEffect(() => {
    callbacks.current = { onBack, onStartOver };
  });
  // Runs before the first paint, so that the step never appears below the previous step's title.
  useLayoutEffect(() => {
    setNavigationBar({
      label,
      isFirstStep,
      isLastStep,
      noPadding,
      scrollsToNewContent,
      onBack: () => callbacks.current.onBack(),
      onStartOver: () => callbacks.current.onStartOver(),
    });
    return () => setNavigationBar(undefined);
  }, [setNavigationBar, label, isFirstStep, isLastStep, noPadding, scrollsToNewContent]);
}
