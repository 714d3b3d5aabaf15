/*
 * Describes the settings tab as plain data, without rendering or hooks, so the rules for account
 * types and flags can be tested alone. `buildSettingsSections` first derives a few booleans from
 * the conditions, then writes down all sections in display order with their rows, and finally
 * drops the sections that ended up empty. The row types tie the result to the screen: they name a
 * page, an action or a setting, and the screen supplies the URL or the handler.
 */
import { IconName, Locale, type MessageKey } from '~/design-system';
import { type TradingAccountType } from '~/app-shell/trading-config';
import { DivisionId } from '../../data/enumerations/DivisionId';
import { type useExternalPages } from './useExternalPages';

export type SettingsConditions = {
  type?: TradingAccountType;
  division?: DivisionId;
  locale: Locale;
  hasUsShares: boolean;
  isSpot: boolean;
  hubForKgm: boolean;
  pushSettings: boolean;
};

/**
 * Derived from the hook's return value, so a row can't name a page that has no entry there. The
 * import is type-only and doesn't load the hook's module at runtime.
 */
export type SettingsExternalPage = Exclude<keyof ReturnType<typeof useExternalPages>, 'marginCloseout'>;
export type SettingsAction =
  | 'deposit'
  | 'withdrawal'
  | 'transfer'
  | 'notifications'
  | 'appVersion'
  | 'contact'
  | 'supportCode'
  | 'maintenance'
  | 'closeAccount';

/**
 * A row has a title and one kind of behaviour. The screen distinguishes the kinds by their
 * property names, so a new kind needs a branch there as well.
 */
export type SettingsRow = { title: MessageKey } & (
  | { webPage: SettingsExternalPage }
  | { action: SettingsAction; hasPopoutIcon?: boolean }
  | { setting: 'theme' | 'timeZone' }
);
export type SettingsSectionData = { title: MessageKey; icon: IconName; rows: SettingsRow[] };

/** Returns the settings sections for an account, from top to bottom. */
export function buildSettingsSections(conditions: SettingsConditions): SettingsSectionData[] {
  // `division` matters only for accounts without funding rows. `hubForKgm` also affects other
  // types: it adds the support code to a MARL account.
  const { type, division, locale, hasUsShares, isSpot, hubForKgm, pushSettings } = conditions;
  const isKgm = type === 'KGM';
  // Decides between the three funding rows and a single `manage_funds` row. KGM has funding only
  // with the hub flag, ZELMO never does, and an account whose type isn't known yet counts as
  // having it. For KGM with the flag, this is (false || true) && true, so true.
  const hasFunding = (!isKgm || hubForKgm) && type !== 'ZELMO';
  // Returns an array with one row or none, so that the result can be spread into a list or used as
  // the whole list.
  const includeIf = <Row extends SettingsRow>(isIncluded: boolean, row: Row) => (isIncluded ? [row] : []);

  const sections: SettingsSectionData[] = [
    {
      title: 'hub',
      icon: IconName.Hub,
      rows: [
        ...includeIf(hasFunding, { title: 'accounts', webPage: 'accounts' }),
        ...includeIf(isKgm && !hasUsShares, { title: 'add_usd_share', webPage: 'myAccount' }),
      ],
    },
    {
      title: 'torvek_labs',
      icon: IconName.Web,
      rows:
        isKgm && locale === Locale.en
          ? [
              { title: 'order_book', webPage: 'orderBook' },
              { title: 'topical_instruments', webPage: 'topicalInstruments' },
              { title: 'torvek_labs_tools', webPage: 'labsTools' },
            ]
          : [],
    },
    {
      title: 'manage_funds',
      icon: IconName.Wallet,
      rows: hasFunding
        ? [
            { title: 'deposit', action: 'deposit' },
            { title: 'withdrawal', action: 'withdrawal' },
            { title: 'transfer', action: 'transfer' },
          ]
        : [
            division === DivisionId.KGM
              ? { title: 'manage_funds', webPage: 'manageFunds' }
              : { title: 'manage_funds', action: 'deposit', hasPopoutIcon: true },
          ],
    },
    {
      title: 'more_reports',
      icon: IconName.AccountStatement,
      rows: includeIf(isKgm && !hubForKgm, { title: 'statements_and_reports', webPage: 'statements' }),
    },
    {
      title: 'settings',
      icon: IconName.Settings,
      rows: [
        ...includeIf(pushSettings, { title: 'menu_notifications', action: 'notifications', hasPopoutIcon: true }),
        { title: 'light_mode', setting: 'theme' },
        { title: 'device_local_timezone', setting: 'timeZone' },
        { title: 'app_version', action: 'appVersion' },
      ],
    },
    {
      title: 'help_and_support',
      icon: IconName.HelpOutlined,
      rows: [
        { title: 'review_button', webPage: 'feedback' },
        { title: 'contact_us', action: 'contact' },
        ...includeIf(isSpot || hubForKgm, { title: 'support_code', action: 'supportCode' }),
        { title: 'maintenance_window', action: 'maintenance' },
        { title: 'close_account', action: 'closeAccount', hasPopoutIcon: true },
      ],
    },
  ];
  // The sections `hub`, `torvek_labs` and `more_reports` can be empty, and would otherwise appear
  // as a heading without rows. An English ZELMO account, for example, keeps three of the six
  // sections.
  return sections.filter(({ rows }) => rows.length > 0);
}
