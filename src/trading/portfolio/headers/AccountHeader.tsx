import { type ReactNode } from 'react';
import { type LocaleRecord, type TextKey, useLocale } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { type AccountSummary } from '../../data/account/AccountSummary';
import { useAccountFigure } from '../../data/account/accountUpdateStore';
import { marginCallStatusMap } from '../../data/enumerations/conversions';
import { MarginCall } from './MarginCall';
import { type DrawerRow, VintageHeaderComponent, type VintageHeaderProps } from './VintageHeaderComponent';

type Read = (account: AccountSummary) => number | undefined;
type Figure = [label: TextKey, read: Read];

const equity: Read = ({ netAccountValue }) => netAccountValue;
const used: Read = ({ margin }) => margin?.marginUsed;
const free: Read = ({ margin }) => margin?.marginAvailable;
const profit: Figure = ['unrealized_pl', ({ unrealisedPL }) => unrealisedPL];
const balance: Figure = ['balance', (account) => account.balance];
const credit: Figure = ['credit', ({ bonus = 0 }) => bonus];

/** Each kind of account has its own words. The margin level stands last. */
const figures: Partial<Record<string, Figure[]>> & { others: Figure[] } = {
  KEL: [['equity', equity], profit, balance, ['margin', used], ['free_margin', free]],
  KGM: [['equity', equity], profit, balance, credit, ['margin', used], ['free_margin', free]],
  others: [['nav', equity], profit, balance, credit, ['margin_used', used], ['margin_available_up', free]],
};
const levelLabels: Partial<Record<string, TextKey>> = { KEL: 'margin_level', KGM: 'margin_level' };

/** What the drawer of the header says of an account. */
export function drawerRows(
  account: AccountSummary,
  type: string,
  { lang, num }: Pick<LocaleRecord, 'lang' | 'num'>,
  mark?: ReactNode,
): DrawerRow[] {
  const { marginUsed = 0, marginLevel } = account.margin ?? {};
  const write = (value: number | undefined) => (value === undefined ? '-' : num(value, 2));
  return [
    ...(figures[type] ?? figures.others).map(([key, read]) => ({
      label: key === 'nav' ? lang(key).toUpperCase() : lang(key),
      value: write(read(account)),
    })),
    {
      label: lang(levelLabels[type] ?? 'margin_level_percent'),
      value: marginUsed > 0 && marginLevel !== undefined ? `${num(marginLevel, 2)}%` : '-',
      element: mark,
    },
  ];
}

type Props = Pick<VintageHeaderProps, 'onInfoPress' | 'onSearchPress' | 'isSearchVisible'>;

/** The older header with the selected account's live figures. */
export function AccountHeader(props: Props) {
  const { displayName = '', currency = '', type } = useAccount();
  const summary = useAccountFigure((account) => account);
  const locale = useLocale();
  const { netAccountValue, margin } = summary;
  const marginCallStatus = margin?.marginCall && marginCallStatusMap[margin.marginCall];
  const isKnown = netAccountValue !== undefined;
  return (
    <VintageHeaderComponent
      {...props}
      navData={
        isKnown
          ? { netAssetValue: netAccountValue, homeCurrency: currency, alias: displayName, marginCallStatus }
          : undefined
      }
      drawerData={
        isKnown && margin && type ? drawerRows(summary, type, locale, <MarginCall status={marginCallStatus} />) : []
      }
    />
  );
}
