// `npm run nulls`: sets each field in the back ends' responses to null, one at a time, and each constant such as `LIMIT`
// to an unknown one. Reports the screens that crash or show something wrong.
// `npm run nulls -- cards home` only tests these scenarios from test/missing-values/scenarios.ts.
import { availableParallelism } from 'node:os';
import { ensureInstalled } from './install.mjs';
import { runTool } from './runTool.mjs';

ensureInstalled();

const runScenarios = (scenarios) =>
  runTool('jest', ['test/missing-values/', '--selectProjects', 'app', '--runInBand'], {
    shown: true,
    env: { NULLS: scenarios },
  });

const scenarioNames = process.argv.slice(2);
const workerCount = availableParallelism();
const scenariosByWorker =
  scenarioNames.length > 0
    ? [scenarioNames.join()]
    : Array.from({ length: workerCount }, (_, workerIndex) => `${workerIndex + 1}/${workerCount}`);
const workerResults = await Promise.all(scenariosByWorker.map(runScenarios));
process.exit(workerResults.every(({ passed }) => passed) ? 0 : 1);
