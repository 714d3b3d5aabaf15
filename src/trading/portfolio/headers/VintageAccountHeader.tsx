/*
 * Turns the live account summary into the data that the older header displays. The account's type
 * selects a table of labels and reader functions, and the readers are applied to the summary to
 * build the drawer rows. Missing amounts become a dash, and the header gets no balance button
 * until the net value has arrived.
 */
import { type ReactNode } from 'react';
import { type LocaleRecord, type MessageKey, useLocale } from '~/design-system';
import { useAccount } from '../../data/account/AccountProvider';
import { type AccountSummary } from '../../data/account/AccountSummary';
import { useLiveAccountValue } from '../../data/account/accountUpdateStore';
import { marginCallStatusMap } from '../../data/enumerations/conversions';
import { MarginCall } from './MarginCall';
import { type DrawerRow, VintageHeaderComponent, type VintageHeaderProps } from './VintageHeaderComponent';

/**
 * Undefined means that the amount isn't known. It is displayed as "-", unlike 0, which is
 * formatted as a number.
 */
type GetAccountAmount = (account: AccountSummary) => number | undefined;
type AmountRow = [label: MessageKey, read: GetAccountAmount];

const getEquity: GetAccountAmount = ({ netAccountValue }) => netAccountValue;
const getUsedMargin: GetAccountAmount = ({ margin }) => margin?.marginUsed;
const getFreeMargin: GetAccountAmount = ({ margin }) => margin?.marginAvailable;
const profitRow: AmountRow = ['unrealized_pl', ({ unrealisedPL }) => unrealisedPL];
const balanceRow: AmountRow = ['balance', (account) => account.balance];
/**
 * A missing bonus counts as 0, so this row shows a formatted zero where the other rows would show
 * a dash.
 */
const creditRow: AmountRow = ['credit', ({ bonus = 0 }) => bonus];

/** Amounts in the header's drawer for each account type, from top to bottom. The margin level is added below them. */
const amountRowsByAccountType: Partial<Record<string, AmountRow[]>> & { others: AmountRow[] } = {
  KEL: [['equity', getEquity], profitRow, balanceRow, ['margin', getUsedMargin], ['free_margin', getFreeMargin]],
  KGM: [
    ['equity', getEquity],
    profitRow,
    balanceRow,
    creditRow,
    ['margin', getUsedMargin],
    ['free_margin', getFreeMargin],
  ],
  others: [
    ['nav', getEquity],
    profitRow,
    balanceRow,
    creditRow,
    ['margin_used', getUsedMargin],
    ['margin_available_up', getFreeMargin],
  ],
};
/**
 * Account types that aren't listed here use 'margin_level_percent'.
 */
const marginLevelLabels: Partial<Record<string, MessageKey>> = { KEL: 'margin_level', KGM: 'margin_level' };

/**
 * Builds the rows from top to bottom, with the margin level last. Types without their own table
 * use the "others" rows, which makes 6 + 1 = 7 rows, while KEL has 5 + 1 = 6. The drawer uses the
 * labels as React keys, so the translated labels within one table must differ.
 */
export function buildDrawerRows(
  account: AccountSummary,
  type: string,
  { lang, num }: Pick<LocaleRecord, 'lang' | 'num'>,
  marginLevelIcon?: ReactNode,
): DrawerRow[] {
  // The margin can be missing, and the used margin then counts as 0. The level is displayed only
  // if margin is in use: 500 used with a level of 250 shows the formatted 250 and "%", while 0
  // used shows "-" whatever the level is.
  const { marginUsed = 0, marginLevel } = account.margin ?? {};
  const formatAmount = (value: number | undefined) => (value === undefined ? '-' : num(value, 2));
  return [
    ...(amountRowsByAccountType[type] ?? amountRowsByAccountType.others).map(([key, read]) => ({
      label: key === 'nav' ? lang(key).toUpperCase() : lang(key),
      value: formatAmount(read(account)),
    })),
    {
      label: lang(marginLevelLabels[type] ?? 'margin_level_percent'),
      value: marginUsed > 0 && marginLevel !== undefined ? `${num(marginLevel, 2)}%` : '-',
      element: marginLevelIcon,
    },
  ];
}

type Props = Pick<VintageHeaderProps, 'onInfoPress' | 'onSearchPress' | 'isSearchVisible'>;

/** Header in the older design, with the selected account's live values. */
export function VintageAccountHeader(props: Props) {
  const { displayName = '', currency = '', type } = useAccount();
  const summary = useLiveAccountValue((account) => account);
  const locale = useLocale();
  const { netAccountValue, margin } = summary;
  // Stays empty without a margin call, and MarginCall then renders nothing.
  const marginCallStatus = margin?.marginCall && marginCallStatusMap[margin.marginCall];
  // Compared with undefined because a net value of 0 is a valid, loaded value.
  const hasLoaded = netAccountValue !== undefined;
  return (
    <VintageHeaderComponent
      {...props}
      navData={
        hasLoaded
          ? { netAssetValue: netAccountValue, homeCurrency: currency, alias: displayName, marginCallStatus }
          : undefined
      }
      drawerData={
        hasLoaded && margin && type
          ? buildDrawerRows(summary, type, locale, <MarginCall status={marginCallStatus} />)
          : []
      }
    />
  );
}
