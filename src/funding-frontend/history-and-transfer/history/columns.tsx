import { Pressable, StyleSheet, View } from 'react-native';
import { type useLocale } from '~/design-system';
import {
  Color,
  ColumnType,
  Icon,
  IconName,
  type TableColumn,
  Text,
  TextSize,
  TextVariant,
} from '~/design-system/funding';
import { commonMessages } from '../../core/locales/commonMessages';
import { type FundingMessage } from '../../translations';
import { CancelTransferButton } from './CancelTransfer';
import {
  Amount,
  FocusedStatusBadge,
  getCellTestId,
  TotalAmount,
  TransactionDate,
  TransactionName,
  TransactionType,
  TransferStatusBadge,
} from './cells';
import { type FundingHistorySortField, type FundingHistoryTransfer, type HistoryQuery } from './historyQuery';

/** Minimum width of the columns with account or card names, in pixels. */
const MIN_COLUMN_WIDTH = 115;

/** Cancellations of transfers, which are identified by their references. */
type CancellationState = {
  inProgress: readonly string[];
  /** Reference of the transfer that the user last tried to cancel. */
  last?: string;
  cancel: (reference: string) => void;
};

type Column = {
  name: string;
  title: FundingMessage;
  width: number;
  /** Field by which the back end sorts when the user presses the column title. */
  sorting?: { field: FundingHistorySortField; testID?: string };
  sticky?: TableColumn<FundingHistoryTransfer>['sticky'];
  /** Whether a sticky column scrolls with the other columns on phones. */
  scrollsOnPhones?: boolean;
  cell: (transfer: FundingHistoryTransfer, cancelling: CancellationState) => React.ReactNode;
};

const { columns: titles } = commonMessages;

const columns: readonly Column[] = [
  {
    name: 'reference',
    title: titles.reference,
    width: 90,
    cell: ({ reference }) => (
      <Text testID={getCellTestId('reference')} size={TextSize.size12}>
        {reference}
      </Text>
    ),
  },
  {
    name: 'transaction_date',
    title: titles.transactionDate,
    width: 130,
    sorting: { field: 'date', testID: 'column-tranaction-date' },
    cell: ({ transaction_date_time: time }) => <TransactionDate time={time} />,
  },
  {
    name: 'transaction_type',
    title: titles.transactionType,
    width: 125,
    cell: ({ transaction_type: type }) => <TransactionType type={type} />,
  },
  {
    name: 'transaction_from',
    title: titles.transactionFrom,
    width: MIN_COLUMN_WIDTH,
    cell: ({ discriminator_from: kind, transaction_from: name }) => (
      <TransactionName discriminator={kind} transactionName={name} testID={getCellTestId('transaction_from')} />
    ),
  },
  {
    name: 'transaction_to',
    title: titles.transactionTo,
    width: MIN_COLUMN_WIDTH,
    cell: ({ discriminator_to: kind, transaction_to: name }) => (
      <TransactionName discriminator={kind} transactionName={name} testID={getCellTestId('transaction_to')} />
    ),
  },
  {
    name: 'amount',
    title: titles.amount,
    width: 130,
    sorting: { field: 'amount' },
    sticky: 'right',
    // If this column were sticky on phones as well, "Cancel" would be pushed out of view.
    scrollsOnPhones: true,
    cell: ({ amount, amount_currency: currency }) => (
      <Amount amount={amount} currency={currency} testID={getCellTestId('amount')} />
    ),
  },
  { name: 'total_amount', title: titles.totalAmount, width: 130, cell: (transfer) => <TotalAmount {...transfer} /> },
  {
    name: 'status',
    title: titles.status,
    width: 110,
    sticky: 'right',
    cell: ({ status, reference }, { last }) =>
      reference === last ? <FocusedStatusBadge status={status} /> : <TransferStatusBadge status={status} />,
  },
  {
    name: 'action',
    title: titles.action,
    width: 100,
    sticky: 'right',
    cell: ({ cancellable, reference }, { inProgress, cancel }) =>
      cancellable && (
        <CancelTransferButton
          reference={reference}
          isInProgress={inProgress.includes(reference)}
          onPress={() => cancel(reference)}
        />
      ),
  },
];

type Options = {
  lang: ReturnType<typeof useLocale>['lang'];
  isPhone: boolean;
  query: HistoryQuery;
  sortBy: (field: FundingHistorySortField) => void;
  cancelling: CancellationState;
};

/** Returns the table columns. The back end sorts the rows, so the table doesn't. */
export const createFundingHistoryColumns = ({ lang, isPhone, query, sortBy, cancelling }: Options) =>
  columns.map(
    ({ name, title, width, sticky, scrollsOnPhones, sorting, cell }): TableColumn<FundingHistoryTransfer> => ({
      name,
      title: lang(title).toUpperCase(),
      type: ColumnType.Text,
      width,
      sticky: isPhone && scrollsOnPhones ? undefined : sticky,
      preventSort: true,
      renderHeader: (text) =>
        sorting ? (
          <SortableColumnHeader
            title={text}
            sortDirection={query.field === sorting.field ? query.direction : undefined}
            setSort={() => sortBy(sorting.field)}
            testID={sorting.testID}
          />
        ) : (
          <ColumnHeader title={text} />
        ),
      renderCell: (transfer) => cell(transfer, cancelling),
    }),
  );

const ColumnHeader = ({ title }: { title: string }) => (
  <Text size={TextSize.size10} variant={TextVariant.Secondary} style={styles.title}>
    {title}
  </Text>
);

type SortableProps = {
  title: string;
  /** Set only for the column by which the rows are sorted. */
  sortDirection?: HistoryQuery['direction'];
  setSort: () => void;
  testID?: string;
};

const SortableColumnHeader = ({ title, sortDirection, setSort, testID }: SortableProps) => (
  <Pressable role="button" testID={testID} hitSlop={8} onPress={setSort} style={styles.sortable}>
    <View style={styles.underlined}>
      <Text size={TextSize.size10} variant={TextVariant.Secondary}>
        {title}
      </Text>
    </View>
    {sortDirection && (
      <Icon
        name={sortDirection === 'asc' ? IconName.UpArrow : IconName.DownArrow}
        size={12}
        color={Color.greyBlue600}
      />
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  title: { marginVertical: 8 },
  sortable: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  underlined: { paddingBottom: 1, borderBottomWidth: 1, borderStyle: 'dotted', borderColor: Color.greyBlue600 },
});
