/*
 * Checks which rows `buildSettingsSections` returns for combinations of account type, division,
 * locale and flags. The first test compares the titles that remain after removing the common ones,
 * and the second looks at the section for managing funds.
 */
import { Locale } from '~/design-system';
import { DivisionId } from '../../data/enumerations/DivisionId';
import { buildSettingsSections, type SettingsConditions } from './buildSettingsSections';

const defaultConditions: SettingsConditions = {
  locale: Locale.en,
  hasUsShares: false,
  isSpot: false,
  hubForKgm: false,
  pushSettings: false,
};
/**
 * The anchors make this match whole titles. Rows that depend on a condition, such as
 * `support_code`, must not be listed here, or the test would no longer notice them.
 */
const commonRows =
  /^(light_mode|device_local_timezone|app_version|review_button|contact_us|maintenance_window|close_account)$/;

test.each<[Partial<SettingsConditions>, string]>([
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
])('for the conditions %j, adds these rows to the common settings: %s', (conditions, expected) => {
  const titles = buildSettingsSections({ ...defaultConditions, ...conditions }).flatMap(({ rows }) =>
    rows.map(({ title }) => title),
  );
  // Joining the titles also checks their order, from the top section to the bottom one.
  expect(titles.filter((title) => !commonRows.test(title)).join(' ')).toBe(expected);
});

test.each([
  [DivisionId.KGM, { webPage: 'manageFunds' }],
  [DivisionId.KT, { action: 'deposit' }],
])('for ZELMO accounts in division %s, the section for managing funds contains only the row %j', (division, row) => {
  // ZELMO accounts have no rows in the two sections before this one. Those are removed, which puts
  // it at index 0.
  const sections = buildSettingsSections({ ...defaultConditions, type: 'ZELMO', division });
  expect(sections[0]).toMatchObject({ title: 'manage_funds', rows: [row] });
});
