import { defineOrderFaultTests } from './defineOrderFaultTests';

// `npm run storm -- --seeds 10000` tests other seeds, and `--seed 17` prints all events of a single seed.
defineOrderFaultTests(process.env.STORM_SEEDS ?? '1-50');
