/*
 * Runs the payment fault tests for seeds 1 to 40, unless `STORM_SEEDS` is set.
 */
import { runPaymentFaultTest } from './payments/runPaymentFaultTest';
import { defineFaultTests } from './defineFaultTests';

defineFaultTests(
  process.env.STORM_SEEDS ?? '1-40',
  'each payment is made at most once, and the screen shows its outcome',
  runPaymentFaultTest,
);
