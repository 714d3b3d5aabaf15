// `npm test`: everything that is checked. Closes with one line over all runners. CI also runs the tests that hold the
// clock on the newest Node (`--newest-node`).
import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { buildPhoneScripts, buildWeb } from './build.mjs';
import { checkFloors } from './floors.js';
import { ensureInstalled, newestNode } from './install.mjs';
import { root, tool } from './tool.mjs';

ensureInstalled();

const totals = { passed: 0, failed: 0 };

const passes = async (name, args, node) => (await tool(name, args, { shown: true, node })).passed;

function record(name, passed) {
  console.log(`${passed ? 'ok    ' : 'FAILED'} ${name}`);
  totals[passed ? 'passed' : 'failed'] += 1;
}

/** A suite that could not even load has no failed test; it counts as one. */
async function jest(projects, node) {
  const report = `${root}/.cache/jest.json`;
  rmSync(report, { force: true });
  const passed = await passes('jest', ['--selectProjects', ...projects, '--json', '--outputFile', report], node);
  if (!existsSync(report)) return record(`jest (${projects.join(', ')})`, false);
  const { numPassedTests, numFailedTests, numRuntimeErrorTestSuites } = JSON.parse(readFileSync(report, 'utf8'));
  totals.passed += numPassedTests;
  totals.failed += Math.max(numFailedTests + numRuntimeErrorTestSuites, passed ? 0 : 1);
}

/** Under a held clock a test tells in which turn something happens, and that differs from Node to Node. */
const holdTheClock = ['sandbox', 'app'];

async function jestOnNewestNode() {
  let node;
  try {
    node = newestNode();
  } catch (error) {
    console.error(error.message);
    return record('newest Node', false);
  }
  if (!node) return console.log('npm has no newer Node for this machine: the tests ran on its own alone.');
  const { status, stderr, error } = spawnSync(node, ['--version'], { encoding: 'utf8' });
  if (status === 0) await jest(holdTheClock, node);
  else
    console.log(
      `The newest Node doesn't start here, so the tests ran on this machine's own alone:\n${stderr || error}`,
    );
}

/** Whether a build has worked; what it says when it hasn't is shown. */
const works = (build) =>
  build.then(
    () => true,
    (error) => {
      console.error(error.message);
      return false;
    },
  );

mkdirSync(`${root}/.cache`, { recursive: true });
// They take a minute or two, beside all that needs no build.
const phoneScripts = works(buildPhoneScripts());
record('format', await passes('oxfmt', ['--check']));
record('types (web)', await passes('tsc', ['-p', 'tsconfig.json']));
record('types (phone)', await passes('tsc', ['-p', 'tsconfig.native.json']));
record('lint', await passes('oxlint', ['--type-aware']));
const floors = checkFloors();
if (!floors.passed) console.error(floors.output);
record('floors', floors.passed);
await jest([...holdTheClock, 'scripts']);
if (process.argv.includes('--newest-node')) await jestOnNewestNode();
const hasPhones = await phoneScripts;
record('phone scripts', hasPhones);
if (hasPhones) await jest(['phones']);
const hasWeb = await works(buildWeb());
record('web build', hasWeb);
if (hasWeb) await jest(['journeys']);

console.log(`${totals.passed} passed, ${totals.failed} failed`);
process.exit(totals.failed > 0 ? 1 : 0);
