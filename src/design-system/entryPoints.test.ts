/*
 * Guards the boundaries between the entry points of the design system. Each one is imported as a
 * namespace object, so the tests can compare exports by name and identity.
 */
import * as funding from './funding';
import * as fundingKit from './funding-ui-kit';
import * as hub from './hub';
import * as main from './index';
import * as older from './older';

type EntryPoint = Record<string, unknown>;

/** Names that refer to different exports in each package. */
const packageSpecificNames =
  /^(Button|Select|LocaleProvider|SelectAlignment|SelectPlacement|SelectWidthType|MarginBar)$/;

test.each<[string, EntryPoint]>([
  ['hub', hub],
  ['funding', funding],
  ['funding UI kit', fundingKit],
])('exports with the same name are identical in the %s and main entry points of the design system', (_, entryPoint) => {
  // Compares by identity, so a second copy of a component or enum fails even if it behaves the
  // same. Names that the main entry point doesn't have are skipped.
  const mismatches = Object.entries(entryPoint).filter(([name, member]) => {
    const mainMember = (main as EntryPoint)[name];
    return mainMember !== undefined && mainMember !== member && !packageSpecificNames.test(name);
  });
  // Comparing names and not just a count makes a failure show which exports differ.
  expect(mismatches.map(([name]) => name)).toEqual([]);
});

// These names may differ from the main entry point, but the two funding entry points must agree on
// them.
test('the funding flows and their UI kit use the same select component', () => {
  for (const name of ['Select', 'SelectAlignment', 'SelectPlacement', 'SelectWidthType'])
    expect((funding as EntryPoint)[name]).toBe((fundingKit as EntryPoint)[name]);
});

test.each<[string, EntryPoint, string[]]>([
  ['main', main, ['AccordionSize', 'BaseModal']],
  ['older', older, ['AccordionSize', 'GeneralBanner', 'IconItems', 'TextLineHeight', 'SwitchSize', 'NewsRetryIcon']],
  ['hub', hub, ['LocaleProvider', 'GridVariant', 'Zone', 'LinkType', 'BadgeSize', 'IconPosition']],
  ['funding', funding, ['PembloLocaleProvider', 'useContextMenu', 'Upload']],
  ['funding UI kit', fundingKit, ['DrawerPlacement', 'BaseModal', 'SelectProvider', 'Input']],
])(
  "the %s entry point of the design system doesn't export members reserved for other entry points",
  (_, entryPoint, excludedNames) => {
    // Each table row lists names that must be absent, and a failure prints those that were
    // exported.
    expect(Object.keys(entryPoint).filter((name) => excludedNames.includes(name))).toEqual([]);
  },
);
