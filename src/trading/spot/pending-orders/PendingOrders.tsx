/*
 * Lists the pending orders from the portfolio query. The query's data is reduced to unique rows
 * and wrapped as a list source, which drives the loader, the header and the list itself. Each row
 * is converted to the common order type only when it is rendered.
 */
import { useLoader } from '../../data/loader/loaders';
import { DEFAULT_INSTRUMENT_PRECISION } from '~/design-system';
import { type PortfolioOrderRow } from '../../data/portfolio/records';
import { usePendingOrdersQuery } from '../../data/portfolio/usePortfolioOrders';
import { getUniqueRows } from '../../data/portfolio/usePagedRows';
import { formatLongName } from '../../data/formatting/names';
import { ListShell } from '../../portfolio/lists/ListShell';
import { createListSource } from '../../portfolio/lists/ListSource';
import { useEmptyStateProps } from '../../portfolio/lists/useEmptyStateProps';
import { CashListHeader } from '../lists/CashListHeader';
import { Order, type PendingOrder, type PendingOrderActionHandlers } from './Order';

export type PendingOrdersProps = PendingOrderActionHandlers & { onEmptyStatePress: () => void };

/**
 * The spread comes first so that the fields below it win. Without instrument details the
 * instrument code serves as symbol and unit, the name is derived from that code, and a missing
 * quote currency makes the row show the account currency. A precision of 0 is kept, because only
 * null and undefined fall back.
 */
const toPendingOrder = ({ instrumentDetails: coin, instrument, ...order }: PortfolioOrderRow): PendingOrder => ({
  ...order,
  symbol: coin?.id ?? instrument,
  name: coin?.name ?? formatLongName(instrument),
  coin: coin?.id ?? instrument,
  displayPrecision: coin?.displayPrecision ?? DEFAULT_INSTRUMENT_PRECISION,
  quoteCurrency: coin?.profitCurrency,
});

/**
 * The actions are passed through to the rows untouched; only the handler for the empty state is
 * used here.
 */
export function PendingOrders({ onEmptyStatePress, ...actions }: PendingOrdersProps) {
  const query = usePendingOrdersQuery();
  const source = createListSource(query, getUniqueRows(query.data));
  useLoader(source.loading);
  return (
    <ListShell
      source={source}
      empty={useEmptyStateProps(
        { primary: 'no_pending_orders', secondary: 'no_pending_orders_bottom' },
        onEmptyStatePress,
      )}
      header={source.rows?.length ? <CashListHeader /> : undefined}
      renderRow={(row, { selected, select }) => (
        <Order {...actions} order={toPendingOrder(row)} isSelected={selected} onSelect={select} />
      )}
      divided
    />
  );
}
