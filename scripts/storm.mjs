// `npm run storm -- --seeds 10000` rides out that many storms, from `--from` on; `--seed 17` one of them, and
// tells what happened in it.
import { availableParallelism } from 'node:os';
import { parseArgs } from 'node:util';
import { ensureInstalled } from './install.mjs';
import { tool } from './tool.mjs';

const { values } = parseArgs({
  options: {
    seeds: { type: 'string', default: '1000' },
    from: { type: 'string', default: '1' },
    seed: { type: 'string' },
  },
});
ensureInstalled();

const ride = (range) =>
  tool('jest', ['test/storm/(storm|payments).test', '--selectProjects', 'app', '--silent=false', '--runInBand'], {
    shown: true,
    env: { STORM_SEEDS: range },
  });

const count = Number(values.seeds);
const from = Number(values.from);
const crews = Math.min(availableParallelism(), Math.ceil(count / 100));
const share = Math.ceil(count / crews);
const ranges = values.seed
  ? [`${values.seed}-${values.seed}`]
  : Array.from(
      { length: crews },
      (_, crew) => `${from + crew * share}-${from + Math.min((crew + 1) * share, count) - 1}`,
    );
const results = await Promise.all(ranges.map(ride));
process.exit(results.every(({ passed }) => passed) ? 0 : 1);
