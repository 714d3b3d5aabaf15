// `npm run taps` taps each control of every screen, and tells what a second tap would have pressed that has only just
// come up under the finger; `npm run taps -- inbox` does so where a place is called that. `npm test` has those where
// money moves.
import { buildWeb } from './build.mjs';
import { ensureInstalled } from './install.mjs';
import { tool } from './tool.mjs';

ensureInstalled();
await buildWeb();
const names = process.argv.slice(2);
const chosen = names.length > 0 ? ['--testNamePattern', names.join('|')] : [];
const { passed } = await tool('jest', ['e2e/taps.test', '--selectProjects', 'journeys', ...chosen], {
  shown: true,
  env: { TAPS: 'all' },
});
process.exit(passed ? 0 : 1);
