/*
 * Renders the transaction history page: filters, a paginated table of results and a CSV export.
 * Filter values live in the content component's state, but nothing is requested while they change.
 * Pressing the show button turns them into a query, which the results component loads page by
 * page. The export builds its own selection from the same filters, so it doesn't need a query.
 * Legacy accounts have no table here and get just the export button, placed among the filters.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  Button,
  ButtonSize,
  ButtonType,
  GridBasis,
  IconName,
  Illustration,
  IllustrationName,
  Pagination,
  PaginationVariant,
  Table,
  TableVariant,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/hub';
import {
  getTableHeight,
  LoadFailed,
  ROW_HEIGHT,
  StaticBanner,
  TableSkeleton,
  useLoadData,
  useResponsive,
} from '~/page-kit';
import { useCurrentQuarterHour } from '~/platform/useCurrentQuarterHour';
import { HubAccountType } from '../../shell/core/accounts/accountDetails';
import { useHubApi } from '../../shell/core/api/HubApiProvider';
import { useDivisionConfigContext, useDivisionConfigLoadState } from '../../shell/core/division/DivisionConfigProvider';
import { hubMessages } from '../../translations';
import { type AccountCardProps } from '../accounts/accountCardProps';
import { ScreenReaderMessage } from '../ScreenReaderMessage';
import { ReportPage } from '../ReportPage';
import { statementMessages } from '../statementMessages';
import { transactionHistoryColumns } from './historyColumns';
import { type DayRange, getDefaultDayRange, toTimeRange } from './dayRange';
import { type HistorySelection, type TransactionHistoryRow, type TransactionHistoryTimezone } from './historyTypes';
import { TransactionHistoryFilters } from './TransactionHistoryFilters';
import { useHistoryExport } from './useHistoryExport';
import { type HistoryQuery, useHistoryPage } from './useHistoryPage';
import { useTransactionHistory } from './useTransactionHistory';

type Props = {
  /**
   * Passed on to `useHistoryPage` for failed page loads. The export hook isn't given it.
   */
  onError?: (message: string, error: unknown) => void;
  /** False in the back office, which has its own headings. */
  showHeader?: boolean;
};

/**
 * Paginated transaction history with a CSV export. Waits for the division's configuration, which determines the
 * columns. Otherwise an export for tax purposes could be incomplete.
 */
export function TransactionHistory({ onError, showHeader }: Props) {
  // The configuration and its load state come from separate hooks, so the three branches below
  // check both. They exclude each other, and a failure takes precedence even if a configuration is
  // present.
  const config = useDivisionConfigContext();
  const { hasFailed, reload } = useDivisionConfigLoadState();
  return (
    <ReportPage title={hubMessages.action.transactionHistory} showHeader={showHeader} maxWidth={1640}>
      {hasFailed && <LoadFailed onRetry={reload} />}
      {!hasFailed && !config && <TableSkeleton rows={10} />}
      {!hasFailed && config && <TransactionHistoryContent onError={onError} />}
    </ReportPage>
  );
}

/**
 * Rendered only while a configuration exists and loading hasn't failed. If that changes, this
 * component unmounts and the account, days, time zone and query chosen so far are lost.
 */
function TransactionHistoryContent({ onError }: Pick<Props, 'onError'>) {
  const { lang } = useLocale();
  // False as well when there is no hub API, which limits the account kinds offered below.
  const isFeAdmin = useHubApi()?.isFeAdmin ?? false;
  /** Undefined while loading, and null if there are no accounts. */
  const [account, setAccount] = useState<AccountCardProps | null>();
  // Holds only the days the user has changed, so that an untouched end of the range keeps
  // following the default.
  const [chosenDays, setChosenDays] = useState<Partial<DayRange>>({});
  // Chosen days override the defaults one by one. For example, on 2025-06-10 the default is
  // 2025-06-03 to 2025-06-10, and choosing only the first day 2025-06-01 gives 2025-06-01 to
  // 2025-06-10.
  const days = { ...getDefaultDayRange(useCurrentQuarterHour()), ...chosenDays };
  const timezones = useLoadData(useTransactionHistory().getTimezones, []);
  const [chosenTimezone, setChosenTimezone] = useState<TransactionHistoryTimezone>();
  // Preselects the first time zone of the list until the user picks one. Stays undefined while the
  // list is missing or empty.
  const timezone = chosenTimezone ?? timezones.data?.[0];
  // Undefined until the user asks for results, and again after any filter change. Holds the
  // selection plus the page number.
  const [query, setQuery] = useState<HistoryQuery>();
  const csv = useHistoryExport();
  // Compares with undefined, because a progress of 0 also means that an export is running.
  const isExporting = csv.progress !== undefined;

  /**
   * Wraps a filter's change handler to clear the previous results. New results aren't loaded until the user presses the
   * button.
   */
  const withQueryReset =
    <Value,>(change: (value: Value) => void) =>
    (value: Value) => {
      // React applies both updates in one render, so old results are never shown next to the new
      // filter value.
      change(value);
      setQuery(undefined);
    };
  // Shared by the show button and the export, so that both read the filters in the same way. Does
  // nothing while the account is still loading or if there is none.
  const withSelection = (callback: (choice: HistorySelection) => void) => {
    if (!account) return;
    // Stores the current dates, so that they still match the results after midnight.
    setChosenDays(days);
    // The day range becomes local timestamps here: 2025-06-03 to 2025-06-10 is sent as June 3,
    // 00:00:00 to June 10, 23:59:59. The index falls back to 0 for legacy exports, which can start
    // before any time zone has loaded. The show button is disabled in that case.
    callback({ accountId: account.number, ...toTimeRange(days), timezone: timezone?.index ?? 0 });
  };
  // False while the account is loading, so the normal filters and the results box appear first.
  const isLegacy = account?.types.includes(HubAccountType.LEGACY) ?? false;
  const exportButton = (
    <Button
      fit
      type={ButtonType.Tertiary}
      size={ButtonSize.Large}
      icon={IconName.Download}
      title={
        isExporting
          ? `${lang(statementMessages.generator.generating)} ${csv.progress}%`
          : lang(hubMessages.transactionHistory.exportToCSV)
      }
      onPress={() => withSelection((choice) => csv.start(choice, isLegacy))}
    />
  );

  // `chosen ?? null` separates "no accounts" from the initial undefined, which means "loading".
  // The filters and the results box are hidden only for null. A day change carries just the
  // changed end, so it is merged into the earlier choices. The filters stay disabled during an
  // export.
  return (
    <View style={styles.page}>
      <StaticBanner title={lang(hubMessages.transactionHistory.maximumTimeRangeInput)} />
      <TransactionHistoryFilters
        accountKinds={isFeAdmin ? ['marl', 'legacy'] : ['marl']}
        account={account}
        onAccountChange={withQueryReset((chosen: AccountCardProps | undefined) => setAccount(chosen ?? null))}
        legacyAction={isLegacy && exportButton}
        days={days}
        onDaysChange={withQueryReset((change: Partial<DayRange>) => setChosenDays({ ...chosenDays, ...change }))}
        timezones={timezones}
        timezone={timezone}
        onTimezoneChange={withQueryReset(setChosenTimezone)}
        onShow={() => withSelection((choice) => setQuery({ ...choice, page: 1 }))}
        disabled={isExporting}
      />
      {!isLegacy && account !== null && (
        <HistoryResults query={query} onQueryChange={setQuery} {...{ exportButton, isExporting, onError }} />
      )}
    </View>
  );
}

type HistoryResultsProps = Pick<Props, 'onError'> & {
  query: HistoryQuery | undefined;
  /**
   * Receives the whole query, for another page or for a retry. Unlike a filter change, it doesn't
   * clear the results first.
   */
  onQueryChange: (query: HistoryQuery) => void;
  exportButton: React.ReactNode;
  isExporting: boolean;
};

function HistoryResults({ query, onQueryChange, exportButton, isExporting, onError }: HistoryResultsProps) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { isResolutionForDrawer } = useResponsive();
  // Rows default to an empty list, so the code below can use their length before anything has
  // loaded.
  const { transfers: rows = [], numberOfPages, isLoading, failed } = useHistoryPage(query, onError);
  const title = lang(hubMessages.transactionHistory.yourTransactions);
  // Counts the rows of the current page, not of the whole history.
  const outcome = rows.length > 0 ? `${title}: ${rows.length}` : lang(hubMessages.transactionHistory.noRecords);
  // The screen reader text is empty until a request has succeeded, so that "no records" isn't
  // announced too early. Retrying passes a copy of the query, because React ignores a state update
  // with the same object. The page selector is hidden during an export, which keeps the page from
  // changing meanwhile.
  return (
    <View style={[styles.box, { backgroundColor: colors.backgroundPrimary }]}>
      <ScreenReaderMessage>{query && !isLoading && !failed ? outcome : ''}</ScreenReaderMessage>
      <View style={styles.titleRow}>
        <Text role="heading" aria-level={2} size={TextSize.size18} weight={TextWeight.SemiBold}>
          {title}
        </Text>
        {rows.length > 0 && exportButton}
      </View>
      {isLoading && <TableSkeleton rows={10} />}
      {failed && query && <LoadFailed onRetry={() => onQueryChange({ ...query })} />}
      {!isLoading && !failed && rows.length === 0 && <NoRecordsMessage />}
      {query && rows.length > 0 && (
        <>
          <HistoryTable rows={rows} page={query.page} />
          {!isExporting && (
            <Pagination
              variant={isResolutionForDrawer ? PaginationVariant.Compact : PaginationVariant.Standard}
              currentPage={query.page}
              pageCount={Number(numberOfPages)}
              onChangePage={(page) => onQueryChange({ ...query, page })}
            />
          )}
        </>
      )}
    </View>
  );
}

/** Separate component, so that the rows aren't re-rendered when an export starts or ends. */
function HistoryTable({ rows, page }: { rows: readonly TransactionHistoryRow[]; page: number }) {
  const { lang } = useLocale();
  // Read from the context instead of a prop, so the parent needn't know what the columns depend
  // on.
  const config = useDivisionConfigContext();
  // The height is derived from the number of rows, and all of them are requested for the first
  // render. `listKey` differs for each page, which tells the lists of two pages apart.
  return (
    <View style={[styles.table, { height: getTableHeight(rows.length) }]}>
      <Table
        aria-label={lang(hubMessages.transactionHistory.yourTransactions)}
        columns={transactionHistoryColumns(lang, config)}
        data={rows}
        initialNumberOfRows={rows.length}
        rowHeight={ROW_HEIGHT}
        hasAlternateColorRows
        variant={TableVariant.Primary}
        listKey={`page ${page}`}
      />
    </View>
  );
}

/**
 * Unlike the table and the retry message, this is rendered without a check for a query. Its second
 * line therefore tells users where their transactions will appear.
 */
function NoRecordsMessage() {
  const { lang } = useLocale();
  return (
    <View style={styles.empty}>
      <Illustration name={IllustrationName.Transaction} width={64} height={64} />
      <Text size={TextSize.size14} variant={TextVariant.Secondary} weight={TextWeight.Bold}>
        {lang(hubMessages.transactionHistory.noRecords)}
      </Text>
      <Text size={TextSize.size12} variant={TextVariant.Secondary}>
        {lang(hubMessages.transactionHistory.yourTransactionsWillShow)}
      </Text>
    </View>
  );
}

/**
 * The negative margin of `table` cancels the padding of `box`, so that the table reaches the box's
 * edges. Change both together. `minHeight` keeps the title row from shrinking when there is no
 * export button.
 */
const styles = StyleSheet.create({
  page: { gap: 2 * GridBasis },
  box: { gap: GridBasis, padding: 2 * GridBasis, borderRadius: 4 },
  titleRow: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: GridBasis,
    minHeight: 48,
  },
  table: { marginHorizontal: -2 * GridBasis },
  empty: { height: 200, alignItems: 'center', justifyContent: 'center', gap: GridBasis },
});
