import { type SandboxControl } from '~sandbox';
import { paymentFlows } from './paymentFlows';
import { type PaymentAttempt } from './attemptPayment';

const unpaidStatuses: readonly string[] = ['initial', 'declined', 'canceled', 'returned'];

/** One wish moves money at most once, there and as the screen showed it, and the screen says of it what is true. */
export function findPaymentViolations({ wish, said, shown }: PaymentAttempt, control: SandboxControl): string[] {
  const { way } = paymentFlows[wish.flow];
  const hasMoved = (status: string) =>
    wish.flow === 'cancellation' ? status === 'canceled' : !unpaidStatuses.includes(status);
  const payments = control
    .transfers()
    .filter(({ amount, status }) => Number(amount) === wish.amount && hasMoved(status));
  if (payments.length > 1) return [`paid ${payments.length} times`];
  const [payment] = payments;
  if (!payment) return said === 'done' ? ['called done, but it is not in the ledger'] : [];
  const went = `${payment.transaction_from} > ${payment.transaction_to}`;
  return [
    ...(said === 'nothing' ? ['the ledger has it, but the screen said nothing'] : []),
    ...(went === way ? [] : [`the money went another way: ${went}`]),
    ...(said === 'done' && !shown.some((text) => text.includes(payment.totalAmount))
      ? [`${payment.totalAmount} was paid, the screen shows ${shown.join(' | ')}`]
      : []),
  ];
}
