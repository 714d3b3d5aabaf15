/*
 * Builds a deposit state from the URL alone, placed directly at the processing step of a PayPal
 * payment.
 */
import { TransferMethod } from '../core/accounts/TransferMethod';
import { type MethodIconName } from '../payment-methods/methods/TransferMethodConfig';
import { DepositFlowStep } from '../payment-methods/state/depositDetails';
import { type DepositState, initialState } from '../payment-methods/state/depositState';
import { PaypalStep } from '../payment-methods/state/otherPayments';
import { PaypalStatus } from '../payment-methods/paypal/paypalStatus';

/**
 * Restores the deposit when PayPal redirects the browser back after an approved payment. Returns undefined for all
 * other URLs.
 */
export function recreateDepositState(pathname: string, query: URLSearchParams): DepositState | undefined {
  // Matches the status anywhere in the path, not just at its end.
  if (!pathname.includes(PaypalStatus.SUCCESS)) return undefined;
  const { PayPal } = TransferMethod;
  // Everything the user had entered before the redirect is back at its initial value; only the
  // transfer ID comes from the query, and it is null if "objid" is missing. The payment step
  // matters: useDepositParameters selects no account while that step is active without one, since
  // doing so would reset the payment.
  return {
    ...initialState,
    depositDetails: {
      ...initialState.depositDetails,
      selectedPaymentMethod: {
        method: PayPal,
        label: PayPal,
        icon: '' as MethodIconName,
        processingTime: '',
        event: '',
      },
      depositFlowStep: DepositFlowStep.PAYMENT,
    },
    paypalPayment: { currentStep: PaypalStep.PROCESSING, transferId: query.get('objid') },
  };
}
