// `npm run storm -- --seeds 10000`: runs that many randomised fault tests, starting with the seed given by `--from`.
// `--seed 17` runs only one of them and prints what happened.
import { availableParallelism } from 'node:os';
import { parseArgs } from 'node:util';
import { ensureInstalled } from './install.mjs';
import { runTool } from './runTool.mjs';

const { values } = parseArgs({
  options: {
    seeds: { type: 'string', default: '1000' },
    from: { type: 'string', default: '1' },
    seed: { type: 'string' },
  },
});
ensureInstalled();

const runSeeds = (range) =>
  runTool(
    'jest',
    ['test/random-faults/(orders|payments).test', '--selectProjects', 'app', '--silent=false', '--runInBand'],
    {
      shown: true,
      env: { STORM_SEEDS: range },
    },
  );

const count = Number(values.seeds);
const from = Number(values.from);
const workerCount = Math.min(availableParallelism(), Math.ceil(count / 100));
const seedsPerWorker = Math.ceil(count / workerCount);
const seedRanges = values.seed
  ? [`${values.seed}-${values.seed}`]
  : Array.from(
      { length: workerCount },
      (_, workerIndex) =>
        `${from + workerIndex * seedsPerWorker}-${from + Math.min((workerIndex + 1) * seedsPerWorker, count) - 1}`,
    );
const workerResults = await Promise.all(seedRanges.map(runSeeds));
process.exit(workerResults.every(({ passed }) => passed) ? 0 : 1);
