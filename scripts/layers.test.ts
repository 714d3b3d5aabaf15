/**
 * Checks the rules for imports between folders, using made-up paths that needn't exist as source
 * files. One table covers single imports, with a pattern for the expected error or undefined for
 * an allowed import. A separate test covers folders missing from the layers, which the import
 * check alone would let through.
 */
type GetImportError = (file: string, name: string) => string | undefined;
const { findFoldersWithoutLayer, getImportError } = require('./layers') as {
  findFoldersWithoutLayer: (files: string[]) => string[];
  getImportError: GetImportError;
};

// Importing from a lower layer isn't enough across packages: `hub` is above `funding-frontend`,
// but `/core/b` fails the index-only pattern, while the bare package name passes.
test.each([
  ['src/trading/components/a.ts', '../portfolio/lists/b', /components is in a lower layer than portfolio/],
  ['src/trading/order-entry/ticket/a.ts', '../../frame/sheets/b', /order-entry is in a lower layer than frame/],
  ['src/trading/data/a.ts', '~/root-screens', /trading is in a lower layer than root-screens/],
  ['src/trading/data/a.ts', '..', /can't import the index of its own package/],
  ['src/native-screens/a.ts', '~/trading', /native-screens is in the same layer as trading/],
  ['src/hub/shell/a.ts', '~sandbox', /src is in a lower layer than sandbox/],
  ['src/hub/shell/a.ts', '~/funding-frontend/core/b', /funding-frontend can only be imported through its index/],
  ['src/hub/shell/a.ts', '../../funding-frontend/core/b', /funding-frontend can only be imported through its index/],
  ['src/hub/a.ts', '../funding-frontend', undefined],
  ['sandbox/world/a.ts', '../broker/b', /world is in a lower layer than broker/],
  ['sandbox/funding/bank/a.ts', '../../index', /can't import the index of its own package/],
  ['src/trading/frame/a.ts', '../data/b', undefined],
  ['src/design-system/controls/a.ts', '../overlays/b', undefined],
  ['src/hub/shell/a.ts', '~/funding-frontend', undefined],
  ['src/hub/shell/a.ts', 'react', undefined],
])('checks whether %s may import %s (expected error: %s)', (file, name, error) => {
  if (error) expect(getImportError(file, name)).toMatch(error);
  else expect(getImportError(file, name)).toBeUndefined();
});

test('reports folders that have no layer, because their imports would not be checked', () => {
  const files = [
    'src/trading/index.tsx',
    'src/trading/data/a/b.ts',
    'src/platform/a/b.ts',
    'src/trading/fees/Fees.tsx',
  ];
  // Only `src/trading/fees` is reported. `data` is listed, and `src/trading/data/a` and
  // `src/platform/a` pass because their parent folders have no layers of their own. Comparing the
  // whole list also catches a wrongly reported folder.
  expect(findFoldersWithoutLayer(files)).toEqual([expect.stringMatching(/^src\/trading\/fees has no layer/)]);
});
