import { loadGraphQLClient } from '~/trading/data/graphql/loadGraphQLClient';
import { runOrderFaultTest } from './runOrderFaultTest';
import { defineFaultTests } from './defineFaultTests';

/** The storms of the orders. Jest gives each file a core, so the seeds stand in several. */
export const defineOrderFaultTests = (range: string) =>
  defineFaultTests(
    range,
    'each order is executed at most once, and all values are correct afterwards',
    runOrderFaultTest,
    loadGraphQLClient,
  );
