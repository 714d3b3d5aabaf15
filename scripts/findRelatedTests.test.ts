type ImportersByFile = Map<string, Set<string>>;
const { additionalTests, readImporters, findRelatedTests } = require('./findRelatedTests') as {
  additionalTests: Record<string, string[]>;
  readImporters: () => ImportersByFile;
  findRelatedTests: (file: string, importers: ImportersByFile) => string[];
};

/** Each file with those that load it. */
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

test.each([
  ['a rule', 'rules/sum.ts', ['rules/sum.test.ts']],
  ['a part without tests in its folder', 'pages/total/Total.tsx', ['pages/page.test.tsx']],
  ['a part without tests in any folder around it', 'names/Name.tsx', ['pages/page.test.tsx']],
  ["a file in the package's own folder", 'routes.ts', ['hub.test.tsx']],
  ['a test', 'rules/other.test.ts', ['rules/other.test.ts']],
  ["a browser's twin, which only journeys load", 'pages/Page.web.tsx', []],
])('%s is checked by the nearest tests that load it', (_what, file, tests) => {
  expect(findRelatedTests(`src/hub/${file}`, importersByFile)).toEqual(tests.map((test) => `src/hub/${test}`));
});

test("who imports whom is read from the project's files", () => {
  expect(findRelatedTests('src/platform/http.ts', readImporters())).toContain('src/platform/http.test.ts');
});

test.each(Object.entries(additionalTests))('a change of %s also runs tests from other folders', (file, tests) => {
  const files = readImporters();
  // Fails if one of them was renamed or moved.
  expect([...files.keys()]).toEqual(expect.arrayContaining([file, ...tests]));
  expect(findRelatedTests(file, files)).toEqual(expect.arrayContaining(tests));
});
