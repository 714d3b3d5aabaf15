import { defineOrderFaultTests } from './defineOrderFaultTests';

// `npm run storm -- --seeds 10000` sets other seeds, `--seed 17` tells what happened in one.
defineOrderFaultTests(process.env.STORM_SEEDS ?? '1-50');
