// The quick loop: formatting, types for web and phone, lint, who imports whom, and the nearest tests that load the files
// that aren't committed yet.
// `npm run check -- src/trading/markets` runs the tests of that folder instead.
import { checkFloors } from './floors.js';
import { changedFiles } from './imports.js';
import { ensureInstalled } from './install.mjs';
import { readImporters, testsOf } from './testsOf.js';
import { tool } from './tool.mjs';

ensureInstalled();

const isText = (file) => /\/translations\/.*\.json$/.test(file);
const isCode = (file) => /\.([jt]sx?|mjs|json)$/.test(file);

function askGit() {
  try {
    return changedFiles();
  } catch {
    console.error('Only git tells what has changed. Without it, name a folder: npm run check -- src/trading');
    process.exit(1);
  }
}

const folders = process.argv.slice(2);
const changed = folders.length > 0 ? [] : askGit().filter(isCode);
const importers = changed.length > 0 && readImporters();
const testsByFile = changed.map((file) => [
  file,
  isText(file) ? ['scripts/checkTexts.test.ts'] : testsOf(file, importers),
]);
const tests = folders.length > 0 ? folders : [...new Set(testsByFile.flatMap(([, picked]) => picked))];
const untold = testsByFile.filter(([, picked]) => picked.length === 0).map(([file]) => file);

console.log(`Checks formatting, types, lint and floors${tests.length > 0 ? `; runs ${tests.join(', ')}` : ''}`);

const checks = {
  format: tool('oxfmt', ['--check']),
  'types (web)': tool('tsc', ['-p', 'tsconfig.json']),
  'types (phone)': tool('tsc', ['-p', 'tsconfig.native.json']),
  lint: tool('oxlint', ['--type-aware']),
  floors: checkFloors(),
};
if (tests.length > 0)
  checks.tests = tool('jest', ['--selectProjects', 'app', 'sandbox', 'scripts', '--passWithNoTests', ...tests]);

for (const [name, pending] of Object.entries(checks)) {
  const { passed, output } = await pending;
  console.log(passed ? `ok     ${name}` : `FAILED ${name}\n${output.trim()}`);
  if (!passed) process.exitCode = 1;
}
if (untold.length > 0) console.log(`Only npm test tells about ${untold.join(', ')}`);
