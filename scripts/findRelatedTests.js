// Finds the tests that show most quickly whether a changed file still works.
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
/** File endings that an import can omit. Jest loads the files for phones, not the ones for browsers. */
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
/** Returns the file that defines an export of an entry point, relative to the project's root. */
function findExportingFile(list, name) {
  const request = `${list}#${name}`;
  if (!filesByExport.has(request)) filesByExport.set(request, findDefiningFile(list, name));
  const definingFile = filesByExport.get(request);
  return (
    definingFile &&
    (resolveImport('', definingFile) ?? nodePath.relative(root, definingFile).replaceAll(nodePath.sep, '/'))
  );
}

/** Returns the files that import each file. Browser tests load the whole build, so they are left out. */
function readImporters() {
  // Sorted, so that every machine selects the same tests.
  const files = new Set(listSourceFiles('src', 'host', 'chart-page', 'sandbox', 'test', 'scripts').toSorted());
  const importers = new Map([...files].map((file) => [file, new Set()]));
  const add = (file, target) => {
    const importedFile =
      target && resolvedEndings.map((ending) => target + ending).find((candidate) => files.has(candidate));
    // Ignores imports between scripts and other folders.
    if (importedFile && file.startsWith('scripts/') === importedFile.startsWith('scripts/'))
      importers.get(importedFile).add(file);
  };
  for (const file of files) {
    if (file.endsWith('.json')) continue;
    for (const { name, names, isType } of readImports(file)) {
      if (isType) continue;
      // A file that imports a name from an entry point is also linked directly to the file that defines the name.
      for (const importedName of names) add(file, findExportingFile(name, importedName));
      add(file, resolveImport(file, name));
    }
  }
  return importers;
}

const getPackageFolder = (file) => (file.startsWith('src/') ? /^src\/[^/]+/ : /^[^/]+/).exec(file)[0];

/**
 * Returns the tests that load the file and are in its folder, or in the nearest folder above it (but not in the top
 * folder of the package). If there are none, looks for tests next to the files that import it in the same way, the
 * closest ones first.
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
