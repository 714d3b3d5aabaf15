import { loadGraphQLClient } from '~/trading/data/graphql/loadGraphQLClient';
import { runOrderFaultTest } from './runOrderFaultTest';
import { defineFaultTests } from './defineFaultTests';

/**
 * Defines random fault tests for orders. The seeds are split into several files, because jest runs files in parallel.
 */
export const defineOrderFaultTests = (range: string) =>
  defineFaultTests(
    range,
    'each order is executed at most once, and all values are correct afterwards',
    runOrderFaultTest,
    loadGraphQLClient,
  );
