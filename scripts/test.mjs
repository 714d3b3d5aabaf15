// `npm test`: runs all checks and tests, and prints the total at the end. With `--newest-node`, as in CI, also repeats
// the tests that stop the clock on the newest Node.
import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { buildPhoneScripts, buildWeb } from './build.mjs';
import { checkLayers } from './layers.js';
import { ensureInstalled, installNewestNode } from './install.mjs';
import { root, runTool } from './runTool.mjs';

ensureInstalled();

const testTotals = { passed: 0, failed: 0 };

const runCheck = async (name, args, node) => (await runTool(name, args, { shown: true, node })).passed;

function recordResult(name, passed) {
  console.log(`${passed ? 'ok    ' : 'FAILED'} ${name}`);
  testTotals[passed ? 'passed' : 'failed'] += 1;
}

/** A test suite that can't be loaded reports no failed tests, so it is counted as a failed test. */
async function runJest(projects, node) {
  const report = `${root}/.cache/jest.json`;
  rmSync(report, { force: true });
  const passed = await runCheck('jest', ['--selectProjects', ...projects, '--json', '--outputFile', report], node);
  if (!existsSync(report)) return recordResult(`jest (${projects.join(', ')})`, false);
  const { numPassedTests, numFailedTests, numRuntimeErrorTestSuites } = JSON.parse(readFileSync(report, 'utf8'));
  testTotals.passed += numPassedTests;
  testTotals.failed += Math.max(numFailedTests + numRuntimeErrorTestSuites, passed ? 0 : 1);
}

/** With a stopped clock, tests depend on the order in which Node runs callbacks, which differs between versions. */
const stoppedClockProjects = ['sandbox', 'app'];

async function runJestOnNewestNode() {
  let node;
  try {
    node = installNewestNode();
  } catch (error) {
    console.error(error.message);
    return recordResult('newest Node', false);
  }
  if (!node)
    return console.log('npm has no newer Node for this machine, so the tests only ran on the installed version.');
  const { status, stderr, error } = spawnSync(node, ['--version'], { encoding: 'utf8' });
  if (status === 0) await runJest(stoppedClockProjects, node);
  else
    console.log(
      `The newest Node doesn't start on this machine, so the tests only ran on the installed version:\n${stderr || error}`,
    );
}

/** Returns whether a build has succeeded, and prints its error otherwise. */
const isBuildSuccessful = (build) =>
  build.then(
    () => true,
    (error) => {
      console.error(error.message);
      return false;
    },
  );

mkdirSync(`${root}/.cache`, { recursive: true });
// This takes a minute or two, so it runs at the same time as the checks that don't need a build.
const phoneScriptsBuild = isBuildSuccessful(buildPhoneScripts());
recordResult('format', await runCheck('oxfmt', ['--check']));
recordResult('types (web)', await runCheck('tsc', ['-p', 'tsconfig.json']));
recordResult('types (phone)', await runCheck('tsc', ['-p', 'tsconfig.native.json']));
recordResult('lint', await runCheck('oxlint', ['--type-aware']));
const layerCheck = checkLayers();
if (!layerCheck.passed) console.error(layerCheck.output);
recordResult('layers', layerCheck.passed);
await runJest([...stoppedClockProjects, 'scripts']);
if (process.argv.includes('--newest-node')) await runJestOnNewestNode();
const hasPhoneScripts = await phoneScriptsBuild;
recordResult('phone scripts', hasPhoneScripts);
if (hasPhoneScripts) await runJest(['phones']);
const hasWebBuild = await isBuildSuccessful(buildWeb());
recordResult('web build', hasWebBuild);
if (hasWebBuild) await runJest(['journeys']);

console.log(`${testTotals.passed} passed, ${testTotals.failed} failed`);
process.exit(testTotals.failed > 0 ? 1 : 0);
