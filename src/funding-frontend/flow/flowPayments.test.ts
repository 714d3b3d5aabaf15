import { type PaymentOutcome } from '../core/pages/lastPaymentOutcome';
import { createDelayedLogout } from './createDelayedLogout';
import { createFlowPayments } from './useFlowPayments';

type Payments = ReturnType<typeof createFlowPayments>;

/** A step with a payment that has come so far; gives what takes the step away. */
const addPaymentInState = ({ flow }: Payments, state: PaymentOutcome | 'sending' | 'idle') =>
  flow.addPayment({
    isSending: () => state === 'sending',
    getOutcome: () => (state === 'sending' || state === 'idle' ? undefined : state),
  });

test.each<[string, (payments: Payments) => unknown, PaymentOutcome | undefined, boolean]>([
  [
    'a step that shows what became of its payment',
    (payments) => addPaymentInState(payments, 'unknown'),
    'unknown',
    true,
  ],
  ['a payment on its way', (payments) => addPaymentInState(payments, 'sending'), 'unknown', true],
  ['a step that went while it was sending', (payments) => addPaymentInState(payments, 'sending')(), 'unknown', false],
  ['a step that went before its receipt showed', (payments) => addPaymentInState(payments, 'done')(), 'done', false],
  ['a refused payment, which can be changed', (payments) => addPaymentInState(payments, 'refused'), 'refused', false],
  [
    'a receipt',
    (payments) => {
      addPaymentInState(payments, 'done')();
      payments.flow.addReceipt();
    },
    'done',
    true,
  ],
  [
    'a receipt that was left',
    (payments) => {
      addPaymentInState(payments, 'done')();
      payments.flow.addReceipt()();
    },
    undefined,
    false,
  ],
  [
    'the step of the next payment',
    (payments) => {
      addPaymentInState(payments, 'refused')();
      addPaymentInState(payments, 'idle');
    },
    undefined,
    false,
  ],
])('%s: an error page tells %s', (_name, simulate, expectedOutcome, isOpen) => {
  const payments = createFlowPayments();
  simulate(payments);
  expect(payments.getLastOutcome()).toBe(expectedOutcome);
  expect(payments.hasOpenPayment()).toBe(isOpen);
});

test('a payment without a login signs the customer out when it is over, also if it is told late that it has begun', () => {
  const payments = createFlowPayments();
  const logout = jest.fn();
  const session = createDelayedLogout(payments, logout);
  let isSending = true;
  payments.flow.addPayment({ isSending: () => isSending, getOutcome: () => (isSending ? undefined : 'refused') });
  session.logout('home');
  session.onSendingChange(true);
  expect(logout).not.toHaveBeenCalled();
  isSending = false;
  session.onSendingChange(false);
  expect(logout).toHaveBeenCalledTimes(1);
});

test('a logout waits for a receipt, and comes when it is left for the next payment', () => {
  const payments = createFlowPayments();
  const logout = jest.fn();
  const session = createDelayedLogout(payments, logout);
  addPaymentInState(payments, 'done')();
  session.logout('home');
  const leaveReceipt = payments.flow.addReceipt();
  session.onSendingChange(false);
  expect(logout).not.toHaveBeenCalled();
  leaveReceipt();
  expect(logout).toHaveBeenCalledTimes(1);
});
