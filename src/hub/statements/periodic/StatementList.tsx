/*
 * Shows one page of requested statements with a type filter and pagination. Page, filters, rows
 * and the error state come from the parent, and user input goes back to it through callbacks.
 * Below the heading, exactly one of these appears: an error with a retry option, a message that
 * nothing matches, a skeleton while loading, or the rows. Separate components stand in for the
 * list while the number of statements is unknown or if there are none.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '~/design-system';
import {
  GridBasis,
  Pagination,
  PaginationVariant,
  Spinner,
  Text,
  TextAlign,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system/hub';
import { LoadFailed, useResponsive } from '~/page-kit';
import { type HubMessage } from '../../translations';
import { getTrackerStatementId, type PeriodType, type StatementSummaryRow } from '../requests/statement';
import { STATEMENT_SUMMARY_PAGE_SIZE } from '../requests/useStatements';
import { statementMessages } from '../statementMessages';
import { EmptyBoxIllustration } from './EmptyBoxIllustration';
import { StatementFilter } from './StatementFilter';
import { StatementHeader, StatementRow, StatementRowsSkeleton } from './StatementRow';

type Props = {
  /** Statements on the current page. Undefined while loading. */
  statements?: readonly StatementSummaryRow[];
  /** Total number of statements on all pages. */
  totalResults: number;
  /**
   * Number of the current page, starting at 1.
   */
  page: number;
  /**
   * Types to include. Empty if the list isn't filtered.
   */
  filters: readonly PeriodType[];
  /** Reloads the page. Set only if the last request failed. */
  onRetry?: () => void;
  onPageChange: (page: number) => void;
  onFilterChange: (types: PeriodType[]) => void;
  /**
   * Gets the statement but not the action that was offered, so the receiver has to derive the
   * action from the statement's status.
   */
  onAction: (statement: StatementSummaryRow) => Promise<void>;
};

export function StatementList({
  statements,
  totalResults,
  page,
  filters,
  onRetry,
  onPageChange,
  onFilterChange,
  onAction,
}: Props) {
  const { lang } = useLocale();
  const { isSmallOrLess, isMediumOrLess } = useResponsive();
  // Rounds up so that a partly filled last page counts. With a page size of 10, for example, 21
  // statements would give 3 pages, 10 would give 1 and 0 would give 0.
  const pageCount = Math.ceil(totalResults / STATEMENT_SUMMARY_PAGE_SIZE);
  // False, and so not rendered, if everything fits on one page. Used below the list and, except on
  // small screens, above it too. It doesn't depend on `onRetry`, so the user can still change
  // pages after a failed request.
  const paging = pageCount > 1 && (
    <View style={styles.paging}>
      <Pagination
        currentPage={page}
        pageCount={pageCount}
        itemCount={totalResults}
        variant={isSmallOrLess ? PaginationVariant.Compact : PaginationVariant.Standard}
        onChangePage={onPageChange}
      />
    </View>
  );
  // While loading, `statements?.length` is undefined, which is different from 0. This is why the
  // skeleton appears then, and not the message about missing matches.
  return (
    <View style={styles.list}>
      <View style={styles.head}>
        <Text role="heading" aria-level={2} weight={TextWeight.Bold}>
          {lang(statementMessages.list.title)}
        </Text>
        <StatementFilter applied={filters} onFilterChange={onFilterChange} />
      </View>
      {!isSmallOrLess && paging}
      {onRetry && <LoadFailed onRetry={onRetry} />}
      {!onRetry && statements?.length === 0 && <EmptyListMessage text={statementMessages.list.noMatches} />}
      {!onRetry && statements?.length !== 0 && (
        <View style={styles.rows}>
          {!isMediumOrLess && <StatementHeader />}
          {statements ? (
            <View role="list" style={styles.rows}>
              {statements.map((statement) => (
                <StatementRow key={getTrackerStatementId(statement)} statement={statement} onAction={onAction} />
              ))}
            </View>
          ) : (
            <StatementRowsSkeleton />
          )}
        </View>
      )}
      {paging}
    </View>
  );
}

/** Shown until the number of statements is known. */
export function StatementListLoading() {
  const { colors } = useTheme();
  return (
    <View style={[styles.notice, { backgroundColor: colors.backgroundPrimary }]}>
      <Spinner />
    </View>
  );
}

export const StatementListEmpty = () => <EmptyListMessage text={statementMessages.list.empty} />;

/**
 * Shared by two cases that differ only in their text: no statements at all, and none that match
 * the filter.
 */
function EmptyListMessage({ text }: { text: HubMessage }) {
  const { lang } = useLocale();
  const { colors } = useTheme();
  return (
    <View style={[styles.notice, { backgroundColor: colors.backgroundPrimary }]}>
      <EmptyBoxIllustration />
      <Text size={TextSize.size14} variant={TextVariant.Secondary} align={TextAlign.Center}>
        {lang(text)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 2 * GridBasis },
  // Renders the open filter menu in front of the list.
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: GridBasis,
    zIndex: 1,
  },
  rows: { gap: GridBasis },
  paging: { alignItems: 'center' },
  notice: {
    alignItems: 'center',
    gap: GridBasis,
    paddingHorizontal: 2 * GridBasis,
    paddingVertical: 4 * GridBasis,
    borderRadius: 0.5 * GridBasis,
  },
});
