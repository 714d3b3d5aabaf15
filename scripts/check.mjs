// `npm run check`: checks formatting, types (web and phone), lint and layers, and runs the nearest tests for the files
// with uncommitted changes.
// `npm run check -- src/trading/markets` runs the tests of that folder instead.
import { relative, resolve, sep } from 'node:path';
import { checkLayers } from './layers.js';
import { getChangedFiles } from './sourceFiles.js';
import { ensureInstalled } from './install.mjs';
import { findRelatedTests, readImporters } from './findRelatedTests.js';
import { root, runTool } from './runTool.mjs';

ensureInstalled();

const isTranslationFile = (file) => /\/translations\/.*\.json$/.test(file);
const isCodeFile = (file) => /\.([jt]sx?|mjs|json)$/.test(file);

function getChangedFilesOrExit() {
  try {
    return getChangedFiles();
  } catch {
    console.error("Couldn't get the changed files from git. Specify a folder instead: npm run check -- src/trading");
    process.exit(1);
  }
}

const toForwardSlashes = (path) => path.replaceAll(sep, '/');
/** Returns a pattern for jest that matches only this file, or the files in this folder. */
const createTestPattern = (path) =>
  `${toForwardSlashes(resolve(root, path)).replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')}(/|$)`;

/** Folders whose tests need a build. Only `npm test` runs them automatically. */
const foldersWithBuild = {
  e2e: { buildOption: '--web', project: 'journeys' },
  phone: { buildOption: '--plain', project: 'phones' },
};
const getBuildDetails = (folder) => foldersWithBuild[folder.split('/')[0]];

const requestedFolders = process.argv.slice(2).map((folder) => toForwardSlashes(relative(root, resolve(root, folder))));
const changedCodeFiles = requestedFolders.length > 0 ? [] : getChangedFilesOrExit().filter(isCodeFile);
const importers = changedCodeFiles.length > 0 && readImporters();
const testsByFile = changedCodeFiles.map((file) => [
  file,
  isTranslationFile(file) ? ['scripts/checkTranslations.test.ts'] : findRelatedTests(file, importers),
]);
const testsToRun =
  requestedFolders.length > 0
    ? requestedFolders.filter((folder) => !getBuildDetails(folder))
    : [...new Set(testsByFile.flatMap(([, tests]) => tests))];
const filesWithoutTests = testsByFile.filter(([, tests]) => tests.length === 0).map(([file]) => file);

console.log(
  `Checking formatting, types, lint and layers${testsToRun.length > 0 ? `, and running tests: ${testsToRun.join(', ')}` : ''} …`,
);

const checks = {
  format: runTool('oxfmt', ['--check']),
  'types (web)': runTool('tsc', ['-p', 'tsconfig.json']),
  'types (phone)': runTool('tsc', ['-p', 'tsconfig.native.json']),
  lint: runTool('oxlint', ['--type-aware']),
  layers: checkLayers(),
};
if (testsToRun.length > 0)
  // The patterns come first, because jest would otherwise take them for names of projects.
  checks.tests = runTool('jest', [
    ...testsToRun.map(createTestPattern),
    '--selectProjects',
    'app',
    'sandbox',
    'scripts',
  ]);

for (const [name, pending] of Object.entries(checks)) {
  const { passed, output } = await pending;
  console.log(passed ? `ok     ${name}` : `FAILED ${name}\n${output.trim()}`);
  if (!passed) process.exitCode = 1;
}
if (filesWithoutTests.length > 0)
  console.log(`No related tests found for ${filesWithoutTests.join(', ')}. Run npm test.`);
for (const folder of requestedFolders) {
  const { buildOption, project } = getBuildDetails(folder) ?? {};
  if (project)
    console.log(
      `The tests in ${folder} need a build. To run them:\nnode scripts/build.mjs ${buildOption}\nnpx jest ${folder} --selectProjects ${project}`,
    );
}
