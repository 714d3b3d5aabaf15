// `npm run taps`: taps each control on every screen, and reports controls that an accidental second tap would press
// because they have just appeared under the finger.
// `npm run taps -- inbox` only tests the pages with this name. `npm test` includes the pages for trades and payments.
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
