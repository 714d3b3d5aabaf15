// `npm run nulls` sets each field of the back ends' answers to null, one at a time, on the screens that read it, and each
// word in capitals to one that the app doesn't know. It tells which screens go, or say what isn't so.
// `npm run nulls -- cards home` goes these ways alone (test/missing-values/visits.ts).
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
