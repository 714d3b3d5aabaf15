// `npm run taps` taps each control of every screen, and tells what a second tap would have pressed that has only just
// come up under the finger; `npm run taps -- inbox` does so where a place is called that. `npm test` has those where
// money moves.
import { buildWeb } from './build.mjs';
import { ensureInstalled } from './install.mjs';
import { runTool } from './runTool.mjs';

ensureInstalled();
await buildWeb();
const testNames = process.argv.slice(2);
const testNameOptions = testNames.length > 0 ? ['--testNamePattern', testNames.join('|')] : [];
const { passed } = await runTool('jest', ['e2e/taps.test', '--selectProjects', 'journeys', ...testNameOptions], {
  shown: true,
  env: { TAPS: 'all' },
});
process.exit(passed ? 0 : 1);
