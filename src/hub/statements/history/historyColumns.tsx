/*
 * Defines the columns of the transaction history and how their cells look. One list serves both
 * the table and the CSV export: it is filtered by the division's configuration and then mapped to
 * the shape each of them needs. The two therefore contain the same columns in the same order.
 * Legacy accounts have a separate, fixed list that is used only for CSV. Formatting of cells
 * applies to the table, while the export gets just keys and labels.
 */
import { StyleSheet, View } from 'react-native';
import { type useLocale } from '~/design-system';
import { ColumnType, type TableColumn, Text, TextSize, TextVariant, TextWeight } from '~/design-system/hub';
import { type HubDivisionConfig } from '../../shell/core/division/HubDivisionConfig';
import { type HubMessage, hubMessages } from '../../translations';
import { type CsvColumn } from './exportHistoryToCsv';
import { TruncatedTextWithTooltip } from './TruncatedTextWithTooltip';
import { type LegacyTransactionRow, type TransactionHistoryRow } from './historyTypes';

const titles = hubMessages.columns;

/**
 * Without a configuration, columns that depend on a flag are hidden.
 */
type DivisionConfig = HubDivisionConfig | null | undefined;
/**
 * Leaves out the batch size, which isn't a switch for a column.
 */
type ColumnFlag = Exclude<keyof NonNullable<HubDivisionConfig['transactionHistory']>, 'requestsInBatch'>;

type HistoryColumn = {
  /**
   * Key of the value in a row, also used as the CSV key. Two columns can share a field if they are
   * never visible together.
   */
  field: keyof TransactionHistoryRow;
  /** Column name in the table. Defaults to `field`. */
  name?: string;
  title: HubMessage;
  width: number;
  /**
   * `true` for the leading columns and `'right'` for the trailing ones, which stay in view when
   * the table scrolls sideways.
   */
  sticky?: TableColumn<TransactionHistoryRow>['sticky'];
  /** If omitted, the column is always visible. */
  isShown?: (config: DivisionConfig) => boolean;
  /** If omitted, the value is shown unchanged. */
  cellFormat?: 'capitalised' | 'note' | 'bold' | 'date';
};

/**
 * Creates an `isShown` check for one flag. A missing configuration, section or flag counts as off,
 * because only `true` shows the column.
 */
const createFlagPredicate = (flag: ColumnFlag) => (config: DivisionConfig) =>
  config?.transactionHistory?.[flag] === true;
/**
 * Also false without a configuration, so the plain spread cost column is the default.
 */
const isKcDivision = (config: DivisionConfig) => config?.name === 'KC';

/** Columns for the table and the CSV export. */
const columns: readonly HistoryColumn[] = [
  { field: 'ticket', title: titles.ticket, width: 70, sticky: true },
  {
    field: 'date',
    name: 'transaction_date',
    title: titles.transactionDate,
    width: 110,
    sticky: true,
    cellFormat: 'date',
  },
  {
    field: 'transaction',
    name: 'transaction_type',
    title: titles.transactionType,
    width: 110,
    cellFormat: 'capitalised',
  },
  { field: 'details', title: titles.details, width: 110, cellFormat: 'note' },
  { field: 'instrument', title: titles.instrument, width: 110 },
  { field: 'price', title: titles.price, width: 70, cellFormat: 'bold' },
  { field: 'units', title: titles.units, width: 70 },
  { field: 'direction', title: titles.direction, width: 110, cellFormat: 'capitalised' },
  {
    field: 'spread_cost',
    name: 'spreadCost',
    title: titles.spreadCost,
    width: 70,
    // The exact opposite of the check in the next column. Both read `spread_cost`, so exactly one
    // is visible and the CSV file never contains that key twice. The separate names tell them
    // apart in the table.
    isShown: (config) => !isKcDivision(config),
  },
  {
    field: 'spread_cost',
    name: 'estimatedSpreadCost',
    title: titles.estimatedSpreadCost,
    width: 100,
    isShown: isKcDivision,
  },
  { field: 'stop_loss', title: titles.stopLoss, width: 70 },
  {
    field: 'guaranteedStopLossOnFill',
    title: titles.guaranteedStopLossOnFill,
    width: 110,
    isShown: createFlagPredicate('showGslo'),
  },
  { field: 'take_profit', title: titles.takeProfit, width: 110 },
  { field: 'trailing_stop', title: titles.trailingStop, width: 70 },
  { field: 'financing', title: titles.financing, width: 110, cellFormat: 'capitalised' },
  {
    field: 'funding_rate',
    title: titles.fundingRate,
    width: 110,
    isShown: createFlagPredicate('showFundingRate'),
    cellFormat: 'capitalised',
  },
  { field: 'commission', title: titles.commission, width: 110, cellFormat: 'capitalised' },
  {
    field: 'guaranteedExecutionFee',
    title: titles.guaranteedExecutionFee,
    width: 110,
    isShown: createFlagPredicate('showGslo'),
  },
  {
    field: 'guaranteedExecutionPremium',
    title: titles.guaranteedExecutionPremium,
    width: 110,
    isShown: createFlagPredicate('showGslo'),
  },
  {
    field: 'conversion_rate',
    title: titles.conversionRate,
    width: 110,
    isShown: createFlagPredicate('showConversionFactor'),
    cellFormat: 'capitalised',
  },
  {
    field: 'conversion_fee',
    title: titles.conversionFee,
    width: 110,
    isShown: createFlagPredicate('showConversionFee'),
    cellFormat: 'capitalised',
  },
  { field: 'pl', title: titles.pl, width: 70 },
  { field: 'amount', title: titles.amount, width: 110, cellFormat: 'capitalised', sticky: 'right' },
  { field: 'balance', title: titles.balance, width: 100, sticky: 'right' },
];

/**
 * The order of the entries is the order of the CSV columns. `satisfies` makes compilation fail if
 * a field of the legacy row has no title here, so a new field can't be left out unnoticed.
 */
const legacyColumnTitles = {
  id: titles.id,
  accountId: titles.accountId,
  time: titles.transactionDate,
  type: titles.transactionType,
  instrument: titles.instrument,
  units: titles.units,
  side: titles.side,
  price: titles.price,
  amount: titles.amount,
  accountBalance: titles.accountBalance,
  pl: titles.pl,
  interest: titles.interest,
  reason: titles.reason,
  orderId: titles.orderId,
  tradeId: titles.tradeId,
  expiry: titles.expiry,
  marginRate: titles.marginRate,
  completionCode: titles.completionCode,
} satisfies Record<keyof LegacyTransactionRow, HubMessage>;

type Translate = ReturnType<typeof useLocale>['lang'];

/**
 * Used for table and CSV headers alike, so that both show the same titles.
 */
const formatColumnTitle = (lang: Translate, title: HubMessage) => lang(title).toUpperCase();
/**
 * Keeps the order of the list. Columns without `isShown` always pass.
 */
const getVisibleColumns = (config: DivisionConfig) => columns.filter(({ isShown }) => !isShown || isShown(config));

/**
 * Uses `field` rather than `name`, because the export looks up values in the rows by this key. A
 * table name such as `transaction_date` would give empty cells.
 */
export const getCsvColumns = (lang: Translate, config: DivisionConfig): CsvColumn[] =>
  getVisibleColumns(config).map(({ field, title }) => ({ key: field, label: formatColumnTitle(lang, title) }));

/**
 * Takes no configuration, because legacy columns don't depend on the division.
 */
export const getLegacyCsvColumns = (lang: Translate): CsvColumn[] =>
  Object.entries(legacyColumnTitles).map(([key, title]) => ({ key, label: formatColumnTitle(lang, title) }));

/** Returns the table columns. None are sortable, because the back end sorts the rows. */
export const transactionHistoryColumns = (lang: Translate, config: DivisionConfig) =>
  getVisibleColumns(config).map(
    ({ field, name = field, title, width, sticky, cellFormat }): TableColumn<TransactionHistoryRow> => ({
      name,
      title: formatColumnTitle(lang, title),
      type: ColumnType.Text,
      width,
      sticky,
      preventSort: true,
      // Gets the title that was already translated and put in upper case above.
      renderHeader: (text) => <ColumnHeader title={text} />,
      // Missing values become an empty string, so the cell components can rely on getting text.
      renderCell: (row) => <HistoryCell text={row[field] ?? ''} cellFormat={cellFormat} />,
    }),
  );

const ColumnHeader = ({ title }: { title: string }) => (
  <Text size={TextSize.size10} variant={TextVariant.Secondary}>
    {title}
  </Text>
);

/**
 * Chooses the component by format. Dates and notes have their own, and the other formats differ
 * only in weight or capitalisation. A note without text falls through to the plain cell.
 */
function HistoryCell({ text, cellFormat }: Pick<HistoryColumn, 'cellFormat'> & { text: string }) {
  if (cellFormat === 'date') return <DateCell text={text} />;
  // Most rows have no note, so skip measuring their text.
  if (cellFormat === 'note' && text) return <TruncatedTextWithTooltip text={capitalise(text)} />;
  // Capitalising also lowers the remaining letters: "MARKET ORDER" becomes "Market order". An
  // empty string stays empty.
  return (
    <Text
      size={TextSize.size12}
      weight={cellFormat === 'bold' ? TextWeight.Bold : TextWeight.Regular}
      numberOfLines={2}
    >
      {cellFormat === 'capitalised' ? capitalise(text) : text}
    </Text>
  );
}

const capitalise = (text: string) => text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** Date, with the time and UTC offset below it. */
function DateCell({ text }: { text: string }) {
  // Splits "2025-06-10 09:30:00 +01:00" into three parts. The second line needs all three: if the
  // offset is missing, only the day is shown. An empty value gives an empty first line.
  const [day, time, offset] = text.split(' ');
  return (
    <View style={styles.date}>
      <Text size={TextSize.size12}>{day}</Text>
      {offset !== undefined && (
        <Text size={TextSize.size10} variant={TextVariant.Secondary}>
          {`${time} ${offset}`}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ date: { alignItems: 'flex-start' } });
