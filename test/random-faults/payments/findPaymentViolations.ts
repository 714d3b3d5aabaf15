/*
 * Compares the sandbox's own list of transfers with what one payment attempt showed the user. The
 * transfer is found by its amount, and an empty result means that no rule was broken.
 */
import { type SandboxControl } from '~sandbox';
import { paymentFlows } from './paymentFlows';
import { type PaymentAttempt } from './attemptPayment';

const unpaidStatuses: readonly string[] = ['initial', 'declined', 'canceled', 'returned'];

/**
 * Checks that a payment was made at most once and between the right accounts, and that the app showed the correct
 * outcome.
 */
export function findPaymentViolations(
  { intent, reportedOutcome, shownTexts }: PaymentAttempt,
  control: SandboxControl,
): string[] {
  const { route } = paymentFlows[intent.flow];
  // A cancellation succeeds when the prepared withdrawal becomes 'canceled', the same status that
  // means unpaid in the other flows.
  const hasMoved = (status: string) =>
    intent.flow === 'cancellation' ? status === 'canceled' : !unpaidStatuses.includes(status);
  const payments = control
    .transfers()
    .filter(({ amount, status }) => Number(amount) === intent.amount && hasMoved(status));
  if (payments.length > 1) return [`paid ${payments.length} times`];
  const [payment] = payments;
  if (!payment) return reportedOutcome === 'done' ? ['shown as done, but was not executed'] : [];
  const actualRoute = `${payment.transaction_from} > ${payment.transaction_to}`;
  // The outcome 'unknown' is accepted whether or not the money moved. 'nothing' is an error only
  // here, because a payment exists.
  return [
    ...(reportedOutcome === 'nothing' ? ['executed, but the screen shows no message'] : []),
    ...(actualRoute === route ? [] : [`the money was moved between the wrong accounts: ${actualRoute}`]),
    ...(reportedOutcome === 'done' && !shownTexts.some((text) => text.includes(payment.totalAmount))
      ? [`the screen does not show the paid amount of ${payment.totalAmount}: ${shownTexts.join(' | ')}`]
      : []),
  ];
}
