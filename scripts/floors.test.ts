/**
 * Checks single imports against the table of floors, without reading the importing files. Each row
 * gives the importing file, the name as written in the import, and a pattern for the expected
 * fault, or undefined if the import is allowed.
 */
type Rule = (file: string, name: string) => string | undefined;
const { faultOf } = require('./floors') as { faultOf: Rule };

// The first folder in which both paths differ decides. From `src/trading/components` to
// `src/trading/portfolio`, that is level 3 against 9 in `src/trading`, so the import goes upwards
// and is a fault.
test.each([
  ['src/trading/components/a.ts', '../portfolio/lists/b', /components stands below portfolio/],
  ['src/trading/order-entry/ticket/a.ts', '../../frame/sheets/b', /order-entry stands below frame/],
  ['src/trading/data/a.ts', '~/root-screens', /trading stands below root-screens/],
  ['src/trading/data/a.ts', '..', /can't import the index of its own package/],
  ['src/native-screens/a.ts', '~/trading', /native-screens stands beside trading/],
  ['src/hub/shell/a.ts', '~sandbox', /src stands below sandbox/],
  ['src/hub/shell/a.ts', '~/funding-frontend/core/b', /funding-frontend is entered through its index only/],
  ['src/hub/shell/a.ts', '../../funding-frontend/core/b', /funding-frontend is entered through its index only/],
  ['src/hub/a.ts', '../funding-frontend', undefined],
  ['sandbox/world/a.ts', '../broker/b', /world stands below broker/],
  ['sandbox/funding/bank/a.ts', '../../index', /can't import the index of its own package/],
  ['src/trading/frame/a.ts', '../data/b', undefined],
  ['src/design-system/controls/a.ts', '../overlays/b', undefined],
  ['src/hub/shell/a.ts', '~/funding-frontend', undefined],
  ['src/hub/shell/a.ts', 'react', undefined],
])('%s importing %s', (file, name, fault) => {
  if (fault) expect(faultOf(file, name)).toMatch(fault);
  else expect(faultOf(file, name)).toBeUndefined();
});
