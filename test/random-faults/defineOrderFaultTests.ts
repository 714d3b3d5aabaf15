import { loadGraphQLClient } from '~/trading/data/graphql/loadGraphQLClient';
import { runOrderFaultTest } from './runOrderFaultTest';
import { defineFaultTests } from './defineFaultTests';

/** The storms of the orders. Jest gives each file a core, so the seeds stand in several. */
export const defineOrderFaultTests = (range: string) =>
  defineFaultTests(
    range,
    'each wish makes at most one order, and the figures come right again',
    runOrderFaultTest,
    loadGraphQLClient,
  );
