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
])('for an account with the properties %j, the settings contain the common rows and %s', (facts, expected) => {
  const titles = buildSettingsSections({ ...defaultConditions, ...facts }).flatMap(({ rows }) =>
    rows.map(({ title }) => title),
  );
  expect(titles.filter((title) => !commonRows.test(title)).join(' ')).toBe(expected);
});

test.each([
  [DivisionId.KGM, { opens: 'manageFunds' }],
  [DivisionId.KT, { does: 'deposit' }],
])('for accounts of the company division %s, the only settings row for funding is %j', (division, row) => {
  const sections = buildSettingsSections({ ...defaultConditions, type: 'ZELMO', division });
  expect(sections[0]).toMatchObject({ title: 'manage_funds', rows: [row] });
});
