/*
 * Lists the account's open positions as spot holdings. The positions query is turned into a list
 * source, which feeds the loader, the list and the price subscription for visible rows. Each
 * position becomes a `Trade` row, which works out its own live values.
 */
import { useLoader } from '../../data/loader/loaders';
import { useOpenPositionsQuery } from '../../data/portfolio/useOpenPositions';
import { ListShell } from '../../portfolio/lists/ListShell';
import { createListSource } from '../../portfolio/lists/ListSource';
import { useEmptyStateProps } from '../../portfolio/lists/useEmptyStateProps';
import { useRowPriceSubscription } from '../../portfolio/lists/useRowPriceSubscription';
import { CashListHeader } from '../lists/CashListHeader';
import { type HoldingActionHandlers } from './HoldingRow';
import { Trade } from './Trade';

export type HoldingsProps = HoldingActionHandlers & { onEmptyStatePress: () => void };

/** Coins that the account holds. */
export function Holdings({ onEmptyStatePress, ...actions }: HoldingsProps) {
  const query = useOpenPositionsQuery();
  const source = createListSource(query, query.data);
  useLoader(source.loading);
  // Two hooks run inside this JSX, so a conditional return above it would break React's hook
  // order. The header is left out both while `rows` is undefined and when the list is empty.
  return (
    <ListShell
      source={source}
      empty={useEmptyStateProps({ primary: 'no_holdings', secondary: 'no_holdings_bottom' }, onEmptyStatePress)}
      header={source.rows?.length ? <CashListHeader /> : undefined}
      renderRow={(trade, { selected, select }) => (
        <Trade {...actions} item={trade} isSelected={selected} onSelect={select} />
      )}
      onVisibleRowsChange={useRowPriceSubscription(source.rows, 'OPEN_TRADES')}
      divided
    />
  );
}
