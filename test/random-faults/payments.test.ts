import { runPaymentFaultTest } from './payments/runPaymentFaultTest';
import { defineFaultTests } from './defineFaultTests';

defineFaultTests(
  process.env.STORM_SEEDS ?? '1-40',
  'each wish moves money at most once, and the screen says so',
  runPaymentFaultTest,
);
