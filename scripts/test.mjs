// `npm test`: everything that is checked, as CI runs it. Closes with one line over all runners.
import { spawn } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { buildWeb } from './build.mjs';
import { ensureInstalled } from './install.mjs';

ensureInstalled();

const root = fileURLToPath(new URL('..', import.meta.url));
const totals = { passed: 0, failed: 0 };

const run = (name, args) =>
  new Promise((resolve) => {
    const child = spawn('npx', ['--no-install', name, ...args], { cwd: root, stdio: ['ignore', 'inherit', 'inherit'] });
    child.on('close', resolve);
  });

function record(name, passed) {
  console.log(`${passed ? 'ok    ' : 'FAILED'} ${name}`);
  totals[passed ? 'passed' : 'failed'] += 1;
}

async function check(name, tool, args) {
  record(name, (await run(tool, args)) === 0);
}

/** A suite that could not even load has no failed test; it counts as one. */
async function jest(project) {
  const report = `${root}/.cache/jest-${project}.json`;
  rmSync(report, { force: true });
  const code = await run('jest', ['--selectProjects', project, '--json', '--outputFile', report]);
  if (!existsSync(report)) return record(`jest (${project})`, false);
  const { numPassedTests, numFailedTests, numRuntimeErrorTestSuites } = JSON.parse(readFileSync(report, 'utf8'));
  totals.passed += numPassedTests;
  totals.failed += Math.max(numFailedTests + numRuntimeErrorTestSuites, code === 0 ? 0 : 1);
}

mkdirSync(`${root}/.cache`, { recursive: true });
await check('format', 'oxfmt', ['--check']);
await check('types (web)', 'tsc', ['-p', 'tsconfig.json']);
await check('types (phone)', 'tsc', ['-p', 'tsconfig.native.json']);
await check('lint', 'oxlint', ['--type-aware']);
await jest('sandbox');
await jest('app');
const built = await buildWeb().then(
  () => true,
  (error) => console.error(error.message),
);
record('web build', built === true);
if (built) await jest('journeys');

console.log(`${totals.passed} passed, ${totals.failed} failed`);
process.exit(totals.failed > 0 ? 1 : 0);
