import * as funding from './funding';
import * as fundingKit from './funding-ui-kit';
import * as hub from './hub';
import * as main from './index';
import * as older from './older';

type EntryPoint = Record<string, unknown>;

/** Names that stand for members of the package's own. */
const packageSpecificNames =
  /^(Button|Select|LocaleProvider|SelectAlignment|SelectPlacement|SelectWidthType|MarginBar)$/;

test.each<[string, EntryPoint]>([
  ['hub', hub],
  ['funding', funding],
  ['funding UI kit', fundingKit],
])('a name of the %s entry point is the very member that the main one offers', (_, entryPoint) => {
  const mismatches = Object.entries(entryPoint).filter(([name, member]) => {
    const mainMember = (main as EntryPoint)[name];
    return mainMember !== undefined && mainMember !== member && !packageSpecificNames.test(name);
  });
  expect(mismatches.map(([name]) => name)).toEqual([]);
});

test('the funding flows and their UI kit share one select', () => {
  for (const name of ['Select', 'SelectAlignment', 'SelectPlacement', 'SelectWidthType'])
    expect((funding as EntryPoint)[name]).toBe((fundingKit as EntryPoint)[name]);
});

test.each<[string, EntryPoint, string[]]>([
  ['main', main, ['AccordionSize', 'BaseModal']],
  ['older', older, ['AccordionSize', 'GeneralBanner', 'IconItems', 'TextLineHeight', 'SwitchSize', 'NewsRetryIcon']],
  ['hub', hub, ['LocaleProvider', 'GridVariant', 'Zone', 'LinkType', 'BadgeSize', 'IconPosition']],
  ['funding', funding, ['PembloLocaleProvider', 'useContextMenu', 'Upload']],
  ['funding UI kit', fundingKit, ['DrawerPlacement', 'BaseModal', 'SelectProvider', 'Input']],
])('the %s entry point keeps to its list', (_, entryPoint, excludedNames) => {
  expect(Object.keys(entryPoint).filter((name) => excludedNames.includes(name))).toEqual([]);
});
