/*
 * Connects the activity query to the list components shared by the portfolio. The rows of the
 * query become a list source, which is used both for refreshing and for filtering and sorting.
 * Each row is then drawn by one of two components, depending on whether it is an account
 * transaction or belongs to a trade. Both map the row onto the same `ActivitySummary`, so they
 * differ only in where its title, label and prices come from.
 */
import { Box, QuantityUnit, TradeLabelType, useLocale } from '~/design-system';
import { ActivitySummary } from '../../components/activity-summary/ActivitySummary';
import { MarginPortfolioTabs } from '../../data/enumerations/portfolioTabs';
import { getUniqueRows } from '../../data/portfolio/usePagedRows';
import { type PortfolioListProps } from '../lists/PortfolioListProps';
import { createListSource } from '../lists/ListSource';
import { ListShell } from '../lists/ListShell';
import { useFilteredAndSortedListProps } from '../lists/useFilteredAndSortedListProps';
import { useEmptyStateProps } from '../lists/useEmptyStateProps';
import { usePortfolioListRefresh } from '../lists/usePortfolioListRefresh';
import { ActivityTypeToTradeTypeMap, DealTitleMap, isAccountTransaction } from './activityLabels';
import { getTransactionAmount } from './getTransactionAmount';
import { type TransactionRow } from './createTransactionLoader';
import { useActivityQuery } from './useActivityQuery';

/** Lists all of the account's transactions, including those that don't belong to a trade, such as deposits. */
export function Activity({ onEmptyStatePress }: PortfolioListProps) {
  const query = useActivityQuery();
  const source = createListSource(query, getUniqueRows(query.data));
  usePortfolioListRefresh(source, MarginPortfolioTabs.Activity);
  const empty = useEmptyStateProps({ primary: 'no_activities', secondary: 'no_activities_bottom' }, onEmptyStatePress);
  // `key` is kept apart from the other props because React wants it passed explicitly, not in a
  // spread. When it changes, the list is mounted anew and loses its scroll position.
  const { key, list } = useFilteredAndSortedListProps(source, 'activity', empty);
  return (
    <ListShell
      key={key}
      {...list}
      renderRow={(row) => (
        <Box margin={[2]}>
          {isAccountTransaction(row) ? <AccountTransactionItem row={row} /> : <TradeTransactionItem row={row} />}
        </Box>
      )}
      divided
    />
  );
}

/**
 * The translated title of the transaction type takes the place of an instrument name. A type
 * without a title gets an empty one, and a type without a label gets `None`. There is no price to
 * show, so 0 is passed.
 */
function AccountTransactionItem({ row }: { row: TransactionRow }) {
  const { lang } = useLocale();
  const { type = 'NONE' } = row;
  const title = DealTitleMap[type];
  return (
    <ActivitySummary
      id={row.id}
      refID={row.ref}
      instrumentName={title ? lang(title) : ''}
      transactionType={ActivityTypeToTradeTypeMap[type] ?? TradeLabelType.None}
      closePrice={0}
      profitLoss={getTransactionAmount(row)}
      execDate={row.creationTime}
    />
  );
}

/**
 * A missing direction, or one other than these two, falls back to `None` where the map is read.
 */
const sideLabels: Partial<Record<string, TradeLabelType>> = { LONG: TradeLabelType.Buy, SHORT: TradeLabelType.Sell };

/**
 * The name falls back to the instrument's symbol if its details are missing. A missing price
 * becomes 0, but a missing or zero quantity is left out, so that no row claims a size of 0 lots.
 */
const TradeTransactionItem = ({ row }: { row: TransactionRow }) => (
  <ActivitySummary
    id={row.id}
    refID={row.ref}
    instrumentName={row.instrumentDetails?.name ?? row.instrument ?? ''}
    instrumentSymbol={row.instrument}
    transactionType={sideLabels[row.direction ?? ''] ?? TradeLabelType.None}
    closePrice={row.price ?? 0}
    profitLoss={getTransactionAmount(row)}
    execDate={row.creationTime}
    quantity={row.quantity ? { type: QuantityUnit.Lots, value: row.quantity } : undefined}
    minTradeSize={row.instrumentDetails?.minTradeSize}
    takeProfit={row.takeProfit}
    stopLoss={row.stopLoss}
    commission={row.commission}
  />
);
