import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  DoubleTapCover,
  GridBasis,
  Pagination,
  PaginationVariant,
  Table,
  TableVariant,
  Text,
  TextAlign,
  TextVariant,
  useTheme,
} from '~/design-system/funding';
import { getTableHeight, LoadFailed, ROW_HEIGHT, TableSkeleton, useLoadData, useResponsive } from '~/page-kit';
import { useAnalytics } from '../../core/analytics/AnalyticsProvider';
import { events } from '../../core/analytics/events';
import { useErrorHandling } from '../../core/errors/useErrorHandling';
import { commonMessages } from '../../core/locales/commonMessages';
import { useLogger } from '../../core/logging/useLogger';
import { FUNDING_HISTORY_PAGE_SIZE } from '../../core/settings/constants';
import { message } from '../../translations';
import { CancelTransferRequest } from './CancelTransfer';
import { FUNDING_HISTORY_TEST_ID } from './cells';
import { createFundingHistoryColumns } from './columns';
import { buildHistoryPath, getPageCount, type HistoryQuery, initialHistoryQuery, toggleSorting } from './historyQuery';
import { FundingHistoryFilters } from './FundingHistoryFilters';
import { FundingHistoryHeader } from './FundingHistoryHeader';
import { useFundingHistory } from './useFundingHistory';

/** History of the user's deposits, withdrawals and transfers. Filtered, sorted and paginated by the back end. */
export function FundingHistory() {
  const { lang } = useLocale();
  const { colors } = useTheme();
  const { isXSmall, isSmallOrLess } = useResponsive();
  const { track } = useAnalytics();
  const [query, setQuery] = useState(initialHistoryQuery);
  const { rows, total, failed, refreshData } = useHistoryRows(query, setQuery);

  const reportOpened = useEffectEvent(() => void track(events.FUNDING_HISTORY));
  useEffect(() => reportOpened(), []);

  const [pendingCancellations, setPendingCancellations] = useState<readonly string[]>([]);
  const [cancelled, setCancelled] = useState<string>();
  const removeReference = (reference: string) => (references: readonly string[]) =>
    references.filter((pendingReference) => pendingReference !== reference);
  const cancel = (reference: string) =>
    setPendingCancellations((references) => [...removeReference(reference)(references), reference]);
  const showOutcome = (reference: string) => {
    setPendingCancellations(removeReference(reference));
    setCancelled(reference);
    refreshData();
  };
  const change = (part: Partial<HistoryQuery>) => setQuery((current) => ({ ...current, ...part }));
  /** Returns a function that changes a filter and returns to the first page. */
  const filterBy =
    <Name extends keyof HistoryQuery>(name: Name) =>
    (value: HistoryQuery[Name]) =>
      change({ [name]: value, page: 1 });
  const isFiltered =
    buildHistoryPath({ ...query, page: 1 }) !== buildHistoryPath({ ...initialHistoryQuery, ...getSorting(query) });

  return (
    <View style={styles.page}>
      {pendingCancellations.map((reference) => (
        <CancelTransferRequest key={reference} reference={reference} onSettled={() => showOutcome(reference)} />
      ))}
      <FundingHistoryFilters
        transactionTypes={query.types}
        setTransactionTypes={filterBy('types')}
        periodOfTime={query.period}
        setPeriodOfTime={filterBy('period')}
        transactionAccount={query.account}
        setTranscationAccount={filterBy('account')}
        transactionStatus={query.statuses}
        setTransactionStatus={filterBy('statuses')}
        refreshData={refreshData}
      />
      <View style={[styles.panel, { backgroundColor: colors.backgroundPrimary }]}>
        <FundingHistoryHeader
          sortField={query.field}
          setSortField={(field) => {
            change({ field });
            refreshData();
          }}
          sortDirection={query.direction}
          setSortDirection={(direction) => change({ direction })}
        />
        <View style={styles.table}>
          <View style={{ height: getTableHeight(rows?.length ?? 0) }}>
            <Table
              aria-label={lang(commonMessages.fundingHistory)}
              testID={FUNDING_HISTORY_TEST_ID}
              columns={createFundingHistoryColumns({
                lang,
                isPhone: isXSmall,
                query,
                sortBy: (field) => setQuery((current) => toggleSorting(current, field)),
                cancelling: { inProgress: pendingCancellations, last: cancelled, cancel },
              })}
              data={rows ?? []}
              rowHeight={ROW_HEIGHT}
              hasAlternateColorRows
              variant={TableVariant.Primary}
              initialNumberOfRows={FUNDING_HISTORY_PAGE_SIZE}
            />
            {/* In a filtered list, the next row moves up to where "Cancel" was, so a second tap would hit it. */}
            {rows && cancelled && <DoubleTapCover />}
          </View>
          {failed && <LoadFailed onRetry={refreshData} />}
          {!failed && !rows && <TableSkeleton rows={FUNDING_HISTORY_PAGE_SIZE} />}
          {rows?.length === 0 && (
            <View style={styles.empty}>
              <Text variant={TextVariant.Secondary} align={TextAlign.Center}>
                {lang(message(isFiltered ? 'fundingHistory.nothingMatches' : 'fundingHistory.empty'))}
              </Text>
            </View>
          )}
        </View>
        {total > 0 && (
          <Pagination
            key={query.page}
            variant={isSmallOrLess ? PaginationVariant.Compact : PaginationVariant.Standard}
            currentPage={query.page}
            itemCount={total}
            pageCount={getPageCount(total)}
            onChangePage={(page) => change({ page })}
          />
        )}
      </View>
    </View>
  );
}

const getSorting = ({ field, direction }: HistoryQuery) => ({ field, direction });

/** Returns the current page's rows once they have loaded, and the total number of rows, if known. */
function useHistoryRows(query: HistoryQuery, setQuery: (change: (now: HistoryQuery) => HistoryQuery) => void) {
  const { getFundingHistory } = useFundingHistory();
  const { withErrorHandling } = useErrorHandling();
  const { logError } = useLogger();
  const { data, failed, retry } = useLoadData(async () => {
    try {
      return await withErrorHandling(getFundingHistory(query));
    } catch (error) {
      logError('[FF] Funding History data fetch error', error);
      throw error;
    }
  }, [buildHistoryPath(query)]);

  const [total, setTotal] = useState(0);
  const resultCount = data?.total_results ?? 0;
  if (data && resultCount !== total) setTotal(resultCount);

  // Goes to the last page if the current page no longer exists.
  const rows = data && (data.transfers ?? []);
  const lastPage = getPageCount(resultCount);
  const isBeyondLast = rows?.length === 0 && resultCount > 0 && query.page > lastPage;
  const showLastPage = useEffectEvent(() => setQuery((current) => ({ ...current, page: lastPage })));
  useEffect(() => {
    if (isBeyondLast) showLastPage();
  }, [isBeyondLast]);

  return { rows: isBeyondLast ? undefined : rows, total, failed, refreshData: retry };
}

const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: 1248, alignSelf: 'center', gap: 2 * GridBasis },
  panel: { padding: 2 * GridBasis, borderRadius: 4 },
  // Extends into the panel's padding to leave more space for the columns.
  table: { marginHorizontal: -2 * GridBasis },
  empty: { padding: 4 * GridBasis },
});
