import { type PaymentFate } from '../core/pages/lastPayment';
import { createLateLogout } from './lateLogout';
import { createFramedPayments } from './useFramedPayments';

type Payments = ReturnType<typeof createFramedPayments>;

/** A step with a payment that has come so far; gives what takes the step away. */
const stepWith = ({ flow }: Payments, state: PaymentFate | 'sending' | 'idle') =>
  flow.addPayment({
    isSending: () => state === 'sending',
    fate: () => (state === 'sending' || state === 'idle' ? undefined : state),
  });

test.each<[string, (payments: Payments) => unknown, PaymentFate | undefined, boolean]>([
  ['a step that shows what became of its payment', (payments) => stepWith(payments, 'unknown'), 'unknown', true],
  ['a payment on its way', (payments) => stepWith(payments, 'sending'), 'unknown', true],
  ['a step that went while it was sending', (payments) => stepWith(payments, 'sending')(), 'unknown', false],
  ['a step that went before its receipt showed', (payments) => stepWith(payments, 'done')(), 'done', false],
  ['a refused payment, which can be changed', (payments) => stepWith(payments, 'refused'), 'refused', false],
  [
    'a receipt',
    (payments) => {
      stepWith(payments, 'done')();
      payments.flow.addReceipt();
    },
    'done',
    true,
  ],
  [
    'a receipt that was left',
    (payments) => {
      stepWith(payments, 'done')();
      payments.flow.addReceipt()();
    },
    undefined,
    false,
  ],
  [
    'the step of the next payment',
    (payments) => {
      stepWith(payments, 'refused')();
      stepWith(payments, 'idle');
    },
    undefined,
    false,
  ],
])('%s: an error page tells %s', (_name, live, told, staysOpen) => {
  const payments = createFramedPayments();
  live(payments);
  expect(payments.lastPayment()).toBe(told);
  expect(payments.areOpen()).toBe(staysOpen);
});

test('a payment without a login signs the customer out when it is over, also if it is told late that it has begun', () => {
  const payments = createFramedPayments();
  const logout = jest.fn();
  const session = createLateLogout(payments, logout);
  let isSending = true;
  payments.flow.addPayment({ isSending: () => isSending, fate: () => (isSending ? undefined : 'refused') });
  session.logout('home');
  session.onSendingChange(true);
  expect(logout).not.toHaveBeenCalled();
  isSending = false;
  session.onSendingChange(false);
  expect(logout).toHaveBeenCalledTimes(1);
});

test('a logout waits for a receipt, and comes when it is left for the next payment', () => {
  const payments = createFramedPayments();
  const logout = jest.fn();
  const session = createLateLogout(payments, logout);
  stepWith(payments, 'done')();
  session.logout('home');
  const leaveReceipt = payments.flow.addReceipt();
  session.onSendingChange(false);
  expect(logout).not.toHaveBeenCalled();
  leaveReceipt();
  expect(logout).toHaveBeenCalledTimes(1);
});
