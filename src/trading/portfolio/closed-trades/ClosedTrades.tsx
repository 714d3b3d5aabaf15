import { Box, QuantityUnit, ReasonForClosing, TradeLabelType } from '~/design-system';
import { ClosedTradeSummary } from '../../components/closed-trade-summary/ClosedTradeSummary';
import { convertTransactionTypeToPembloReason } from '../../data/enumerations/conversions';
import { MarginPortfolioTabs } from '../../data/enumerations/portfolioTabs';
import { getUniqueRows } from '../../data/portfolio/usePagedRows';
import { type PortfolioListProps } from '../lists/PortfolioListProps';
import { type TransactionRow } from '../activity/createTransactionLoader';
import { createListSource } from '../lists/ListSource';
import { ListShell } from '../lists/ListShell';
import { useFilteredAndSortedListProps } from '../lists/useFilteredAndSortedListProps';
import { useEmptyStateProps } from '../lists/useEmptyStateProps';
import { usePortfolioListRefresh } from '../lists/usePortfolioListRefresh';
import { useClosedTrades } from './useClosedTrades';

const ROW_HEIGHT = 123;

/** Lists closed trades. If a trade was closed in several parts, each part has its own row. */
export function ClosedTrades({ onEmptyStatePress }: PortfolioListProps) {
  const query = useClosedTrades();
  const source = createListSource(query, getUniqueRows(query.data));
  usePortfolioListRefresh(source, MarginPortfolioTabs.ClosedTrades);
  const empty = useEmptyStateProps(
    { primary: 'no_closed_trades', secondary: 'no_closed_trades_bottom' },
    onEmptyStatePress,
  );
  const { key, list, loadsAllRows } = useFilteredAndSortedListProps(source, 'closed_positions', empty);
  return (
    <ListShell
      key={key}
      {...list}
      renderRow={(row) => <ClosedTradeRow row={row} />}
      divided
      rowHeight={ROW_HEIGHT}
      // Sorted and filtered lists don't announce new rows, because older rows may also appear at the top while the
      // pages load.
      shouldAnnounceNewRows={!loadsAllRows}
    />
  );
}

const ClosedTradeRow = ({ row }: { row: TransactionRow }) => (
  <Box margin={[2]}>
    <ClosedTradeSummary
      type={convertTransactionTypeToPembloReason[row.type ?? ''] ?? ReasonForClosing.TradeClosed}
      id={row.tradeId ?? '-'}
      dealId={row.id}
      // The row is the deal that closed the trade, so its direction is the opposite of the trade's.
      side={row.direction === 'LONG' ? TradeLabelType.Sell : TradeLabelType.Buy}
      pricePosition={row.pricePosition ?? 0}
      price={row.price ?? 0}
      precision={row.instrumentDetails?.displayPrecision}
      instrument={row.instrumentDetails?.name ?? row.instrument ?? ''}
      instrumentSymbol={row.instrument ?? ''}
      quantity={{ type: QuantityUnit.Lots, value: row.quantity ?? 0 }}
      creationTime={row.creationTime}
      profit={row.profit}
      minTradeSize={row.instrumentDetails?.minTradeSize}
    />
  </Box>
);
