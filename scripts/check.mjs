// The quick loop: formatting, types for web and phone, lint, who imports whom, and the tests beside the files that
// aren't committed yet.
// `npm run check -- src/trading/markets` runs the tests of that folder instead.
import { execFileSync } from 'node:child_process';
import { existsSync, readdirSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { checkFloors } from './floors.js';
import { ensureInstalled } from './install.mjs';
import { root, tool } from './tool.mjs';

ensureInstalled();

const git = (...args) => execFileSync('git', args, { cwd: root, encoding: 'utf8' }).split('\n').filter(Boolean);
const isTest = (file) => /\.test\.tsx?$/.test(file);
const stem = (file) => basename(file).split('.')[0];

/** A file's own test, else those of the nearest folder that has some. Following its imports would reach nearly all. */
function testsBeside(file) {
  if (/\/translations\/.*\.json$/.test(file)) return ['scripts/checkTexts.test.ts'];
  if (!/\.tsx?$/.test(file)) return [];
  for (let folder = dirname(file); folder !== '.'; folder = dirname(folder)) {
    const tests = existsSync(join(root, folder)) ? readdirSync(join(root, folder)).filter(isTest) : [];
    const own = tests.filter((test) => stem(test) === stem(file));
    if (tests.length > 0) return (own.length > 0 ? own : tests).map((test) => `${folder}/${test}`);
  }
  return [];
}

const changed = () => [...git('diff', '--name-only', 'HEAD'), ...git('ls-files', '--others', '--exclude-standard')];
const folders = process.argv.slice(2);
const tests = folders.length > 0 ? folders : [...new Set(changed().flatMap(testsBeside))];

const checks = {
  format: tool('oxfmt', ['--check']),
  'types (web)': tool('tsc', ['-p', 'tsconfig.json']),
  'types (phone)': tool('tsc', ['-p', 'tsconfig.native.json']),
  lint: tool('oxlint', ['--type-aware']),
  floors: checkFloors(),
};
if (tests.length > 0)
  checks[`tests of ${tests.join(', ')}`] = tool('jest', [
    '--selectProjects',
    'app',
    'sandbox',
    '--passWithNoTests',
    ...tests,
  ]);

for (const [name, pending] of Object.entries(checks)) {
  const { passed, output } = await pending;
  console.log(passed ? `ok     ${name}` : `FAILED ${name}\n${output.trim()}`);
  if (!passed) process.exitCode = 1;
}
