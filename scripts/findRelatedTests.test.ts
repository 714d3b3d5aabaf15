/**
 * Checks which tests are selected after a file changes. The first tests use a small map from each
 * file to its importers and compare the exact selection. The later ones build that map from the
 * project's real imports, so they depend on files that exist in the repository.
 */
type ImportersByFile = Map<string, Set<string>>;
const { additionalTests, readImporters, findRelatedTests } = require('./findRelatedTests') as {
  additionalTests: Record<string, string[]>;
  readImporters: () => ImportersByFile;
  findRelatedTests: (file: string, importers: ImportersByFile) => string[];
};

/** The files that import each file. */
const importersByFile: ImportersByFile = new Map(
  Object.entries({
    'src/hub/rules/sum.ts': ['src/hub/rules/sum.test.ts', 'src/hub/pages/total/Total.tsx'],
    'src/hub/rules/sum.test.ts': [],
    'src/hub/rules/other.test.ts': [],
    'src/hub/pages/total/Total.tsx': ['src/hub/pages/Page.tsx'],
    'src/hub/pages/Page.tsx': ['src/hub/pages/page.test.tsx', 'src/hub/hub.test.tsx'],
    'src/hub/pages/page.test.tsx': [],
    'src/hub/names/Name.tsx': ['src/hub/pages/Page.tsx'],
    'src/hub/hub.test.tsx': [],
    'src/hub/routes.ts': ['src/hub/pages/Page.tsx'],
    'src/hub/pages/Page.web.tsx': [],
  }).map(([file, loaders]) => [file, new Set(loaders)]),
);

// A test is only found if it is itself a key of the map, hence the entries with empty lists. For
// `names/Name.tsx`, the search looks in `src/hub/names`, stops before the top folder `src/hub`,
// and continues with the importer `Page.tsx`. So it selects `page.test.tsx`, not `hub.test.tsx`.
test.each([
  ['a rule', 'rules/sum.ts', ['rules/sum.test.ts']],
  ['a component without tests in its folder', 'pages/total/Total.tsx', ['pages/page.test.tsx']],
  ['a component without tests in any folder above it', 'names/Name.tsx', ['pages/page.test.tsx']],
  ['a file in the top folder of the package', 'routes.ts', ['hub.test.tsx']],
  ['a test', 'rules/other.test.ts', ['rules/other.test.ts']],
  ['a file for browsers that only browser tests load', 'pages/Page.web.tsx', []],
])('after a change to %s, selects the nearest related tests', (_what, file, tests) => {
  expect(findRelatedTests(`src/hub/${file}`, importersByFile)).toEqual(tests.map((test) => `src/hub/${test}`));
});

test("finds the tests for a source file through the project's actual imports", () => {
  expect(findRelatedTests('src/platform/http.ts', readImporters())).toContain('src/platform/http.test.ts');
});

test.each(Object.entries(additionalTests))('a change to %s also runs tests from other folders', (file, tests) => {
  const files = readImporters();
  // Fails if one of them has been renamed or moved.
  expect([...files.keys()]).toEqual(expect.arrayContaining([file, ...tests]));
  // The additional tests are appended by path without looking them up, so this passes even for a
  // missing file. The check of the keys above covers that.
  expect(findRelatedTests(file, files)).toEqual(expect.arrayContaining(tests));
});
