/*
 * Checks which settings rows depend on the account type, locale and feature flags, and how the
 * division changes the row for funds. Each case overrides a few facts of a plain baseline, builds
 * the sections and looks at the resulting rows in their order.
 */
import { Locale } from '~/design-system';
import { DivisionId } from '../../data/enumerations/DivisionId';
import { type SettingsFacts, settingsSections } from './sections';

const usual: SettingsFacts = {
  locale: Locale.en,
  hasUsShares: false,
  isSpot: false,
  hubForKgm: false,
  pushSettings: false,
};
/**
 * Anchored at both ends, so a title that merely contains one of these words is still compared.
 */
const everybodys =
  /^(light_mode|device_local_timezone|app_version|review_button|contact_us|maintenance_window|close_account)$/;

test.each<[Partial<SettingsFacts>, string]>([
  [{ type: 'KEL' }, 'accounts deposit withdrawal transfer'],
  [
    { type: 'MARL', hubForKgm: true, pushSettings: true },
    'accounts deposit withdrawal transfer menu_notifications support_code',
  ],
  [{ type: 'ZELMO' }, 'manage_funds'],
  [
    { type: 'KGM' },
    'add_usd_share order_book topical_instruments torvek_labs_tools manage_funds statements_and_reports',
  ],
  [
    { type: 'KGM', locale: Locale.de, hubForKgm: true, hasUsShares: true },
    'accounts deposit withdrawal transfer support_code',
  ],
])('with %j the settings also offer %s', (facts, expected) => {
  const titles = settingsSections({ ...usual, ...facts }).flatMap(({ rows }) => rows.map(({ title }) => title));
  // Joining keeps the order, so a row that has moved fails the test just like a missing or added
  // one.
  expect(titles.filter((title) => !everybodys.test(title)).join(' ')).toBe(expected);
});

test.each([
  [DivisionId.KGM, { opens: 'manageFunds' }],
  [DivisionId.KT, { does: 'deposit' }],
])('in the division %s the single row for funds %j', (division, row) => {
  const sections = settingsSections({ ...usual, type: 'ZELMO', division });
  // toMatchObject also compares the length of arrays, so a second row would fail here.
  expect(sections[0]).toMatchObject({ title: 'manage_funds', rows: [row] });
});
