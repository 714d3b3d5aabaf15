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

export type SettingsRow = { title: MessageKey } & (
  | { opens: SettingsExternalPage }
  /** Set `leaves` if the action leaves the app. The row then has the matching icon. */
  | { does: SettingsAction; leaves?: boolean }
  | { shows: 'theme' | 'timeZone' }
);
export type SettingsSectionData = { title: MessageKey; icon: IconName; rows: SettingsRow[] };

/** Returns the settings sections for an account, from top to bottom. */
export function buildSettingsSections(conditions: SettingsConditions): SettingsSectionData[] {
  const { type, division, locale, hasUsShares, isSpot, hubForKgm, pushSettings } = conditions;
  const isKgm = type === 'KGM';
  const hasFunding = (!isKgm || hubForKgm) && type !== 'ZELMO';
  const includeIf = <Row extends SettingsRow>(isIncluded: boolean, row: Row) => (isIncluded ? [row] : []);

  const sections: SettingsSectionData[] = [
    {
      title: 'hub',
      icon: IconName.Hub,
      rows: [
        ...includeIf(hasFunding, { title: 'accounts', opens: 'accounts' }),
        ...includeIf(isKgm && !hasUsShares, { title: 'add_usd_share', opens: 'myAccount' }),
      ],
    },
    {
      title: 'torvek_labs',
      icon: IconName.Web,
      rows:
        isKgm && locale === Locale.en
          ? [
              { title: 'order_book', opens: 'orderBook' },
              { title: 'topical_instruments', opens: 'topicalInstruments' },
              { title: 'torvek_labs_tools', opens: 'labsTools' },
            ]
          : [],
    },
    {
      title: 'manage_funds',
      icon: IconName.Wallet,
      rows: hasFunding
        ? [
            { title: 'deposit', does: 'deposit' },
            { title: 'withdrawal', does: 'withdrawal' },
            { title: 'transfer', does: 'transfer' },
          ]
        : [
            division === DivisionId.KGM
              ? { title: 'manage_funds', opens: 'manageFunds' }
              : { title: 'manage_funds', does: 'deposit', leaves: true },
          ],
    },
    {
      title: 'more_reports',
      icon: IconName.AccountStatement,
      rows: includeIf(isKgm && !hubForKgm, { title: 'statements_and_reports', opens: 'statements' }),
    },
    {
      title: 'settings',
      icon: IconName.Settings,
      rows: [
        ...includeIf(pushSettings, { title: 'menu_notifications', does: 'notifications', leaves: true }),
        { title: 'light_mode', shows: 'theme' },
        { title: 'device_local_timezone', shows: 'timeZone' },
        { title: 'app_version', does: 'appVersion' },
      ],
    },
    {
      title: 'help_and_support',
      icon: IconName.HelpOutlined,
      rows: [
        { title: 'review_button', opens: 'feedback' },
        { title: 'contact_us', does: 'contact' },
        ...includeIf(isSpot || hubForKgm, { title: 'support_code', does: 'supportCode' }),
        { title: 'maintenance_window', does: 'maintenance' },
        { title: 'close_account', does: 'closeAccount', leaves: true },
      ],
    },
  ];
  return sections.filter(({ rows }) => rows.length > 0);
}
