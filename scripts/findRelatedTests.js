// Which tests tell soonest whether a changed file still works.
const nodePath = require('node:path');
const { findDefiningFile } = require('./bundler/directImports');
const { listSourceFiles, readImports, root, resolveImport } = require('./sourceFiles');

const path = nodePath.posix;
/**
 * Tests that also run when one of these files changes. All payments and orders go through these files, and their nearest
 * tests don't notice a request that is sent twice.
 */
const additionalTests = {
  'src/page-kit/api/useSendOnce.ts': ['src/funding-frontend/flow/payment.test.tsx'],
  'src/trading/order-actions/actions/pendingRequests.ts': ['src/trading/order-entry/ticket/ticket.test.tsx'],
  'src/trading/order-actions/actions/useRequestWithConfirmation.ts': ['src/trading/order-entry/ticket/ticket.test.tsx'],
};

const isTest = (file) => /\.test\.tsx?$/.test(file);
/** As jest looks for them: the phones' files, not the browser's. */
const resolvedEndings = [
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

const filesByExport = new Map();
/** The file of a name that a package's list hands on, from the project's root. */
function findExportingFile(list, name) {
  const request = `${list}#${name}`;
  if (!filesByExport.has(request)) filesByExport.set(request, findDefiningFile(list, name));
  const definingFile = filesByExport.get(request);
  return (
    definingFile &&
    (resolveImport('', definingFile) ?? nodePath.relative(root, definingFile).replaceAll(nodePath.sep, '/'))
  );
}

/** Each file with those that load it. Journeys load the whole build, so they are left out. */
function readImporters() {
  // Sorted, so that each machine picks the same tests.
  const files = new Set(listSourceFiles('src', 'host', 'chart-page', 'sandbox', 'test', 'scripts').toSorted());
  const importers = new Map([...files].map((file) => [file, new Set()]));
  const add = (file, target) => {
    const importedFile =
      target && resolvedEndings.map((ending) => target + ending).find((candidate) => files.has(candidate));
    // Scripts read the app's files as texts.
    if (importedFile && file.startsWith('scripts/') === importedFile.startsWith('scripts/'))
      importers.get(importedFile).add(file);
  };
  for (const file of files) {
    if (file.endsWith('.json')) continue;
    for (const { name, names, isType } of readImports(file)) {
      if (isType) continue;
      // Whoever takes a name from a package's list is nearer to its file than the list is.
      for (const importedName of names) add(file, findExportingFile(name, importedName));
      add(file, resolveImport(file, name));
    }
  }
  return importers;
}

const getPackageFolder = (file) => (file.startsWith('src/') ? /^src\/[^/]+/ : /^[^/]+/).exec(file)[0];

/**
 * Of the tests that load the file those in its folder, or in the nearest above it below the package's own; else those
 * that stand so beside whoever imports it, the nearest first.
 */
function findNearestTests(file, importers) {
  const dependentFiles = new Set([file]);
  for (const dependent of dependentFiles)
    for (const importer of importers.get(dependent) ?? []) dependentFiles.add(importer);
  const tests = [...dependentFiles].filter((dependent) => importers.has(dependent) && isTest(dependent));
  const inFolder = (folder) => tests.filter((test) => path.dirname(test) === folder);
  for (const dependent of dependentFiles) {
    let folder = path.dirname(dependent);
    do {
      if (inFolder(folder).length > 0) return inFolder(folder);
      folder = path.dirname(folder);
    } while (folder.startsWith(`${getPackageFolder(dependent)}/`));
  }
  return tests;
}

const findRelatedTests = (file, importers) => [...findNearestTests(file, importers), ...(additionalTests[file] ?? [])];

module.exports = { additionalTests, readImporters, findRelatedTests };
