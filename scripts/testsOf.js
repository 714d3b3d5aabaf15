// Which tests tell soonest whether a changed file still works.
const path = require('node:path').posix;
const { filesOf, importsOf, targetOf } = require('./imports');

const isTest = (file) => /\.test\.tsx?$/.test(file);
/** As jest looks for them: the phones' files, not the browser's. */
const endings = [
  '',
  '.tsx',
  '.ts',
  '.js',
  '.ios.tsx',
  '.ios.ts',
  '.native.tsx',
  '.native.ts',
  '/index.tsx',
  '/index.ts',
];

/** Each file with those that load it. Journeys load the whole build, so they are left out. */
function readImporters() {
  const files = new Set(filesOf('src', 'host', 'chart-page', 'sandbox', 'test', 'scripts'));
  const importers = new Map([...files].map((file) => [file, new Set()]));
  for (const file of files) {
    if (file.endsWith('.json')) continue;
    for (const { name, isType } of importsOf(file)) {
      const target = isType ? undefined : targetOf(file, name);
      const found = target && endings.map((ending) => target + ending).find((one) => files.has(one));
      if (found) importers.get(found).add(file);
    }
  }
  return importers;
}

/** The tests that load a file, the nearest by imports first. */
function loadersOf(file, importers) {
  const reached = new Set([file]);
  for (const one of reached) for (const importer of importers.get(one) ?? []) reached.add(importer);
  return [...reached].filter((one) => importers.has(one) && isTest(one));
}

const packageOf = (file) => (file.startsWith('src/') ? /^src\/[^/]+/ : /^[^/]+/).exec(file)[0];

/**
 * Of the tests that load the file those in its folder, or in the nearest above it within its package; else those beside
 * the test that is nearest by imports.
 */
function testsOf(file, importers) {
  const tests = loadersOf(file, importers);
  const inFolder = (folder) => tests.filter((test) => path.dirname(test) === folder);
  for (let folder = path.dirname(file); folder.startsWith(`${packageOf(file)}/`); folder = path.dirname(folder))
    if (inFolder(folder).length > 0) return inFolder(folder);
  return tests.length > 0 ? inFolder(path.dirname(tests[0])) : [];
}

module.exports = { readImporters, testsOf };
