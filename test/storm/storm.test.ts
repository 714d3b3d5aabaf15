import { rideAll } from './rideAll';

// `npm run storm -- --seeds 10000` sets other seeds, `--seed 17` tells what happened in one.
rideAll(process.env.STORM_SEEDS ?? '1-50');
