/*
 * Connects a source of open trades to ListShell. The shell owns the selection and passes it to
 * each VintageTrade, whose buttons show while its trade is selected. The rows that the shell
 * reports as visible go to the price subscription for open trades.
 */
import { ListShell } from '../lists/ListShell';
import { useEmptyStateProps } from '../lists/useEmptyStateProps';
import { useRowPriceSubscription } from '../lists/useRowPriceSubscription';
import { type OpenTradesListProps } from './OpenTradesList';
import { VintageTrade } from './VintageTrade';

/** Open trades in the older design, in the server's order. */
export function VintageOpenTradesList({ source, onEmptyStatePress, ...actions }: OpenTradesListProps) {
  // The const assertion keeps both keys as literal types. Without it they would widen to string
  // and no longer fit a parameter that accepts only known keys.
  const empty = { primary: 'no_open_positions', secondary: 'no_open_positions_bottom' } as const;
  return (
    <ListShell
      source={source}
      renderRow={(trade, { selected, select }) => (
        <VintageTrade
          item={trade}
          buttonsVisible={selected}
          handleButtonsVisibility={select}
          onModifyPress={actions.onModifyTradePress}
          onReducePress={actions.onReduceTradePress}
        />
      )}
      onVisibleRowsChange={useRowPriceSubscription(source.rows, 'OPEN_TRADES')}
      empty={useEmptyStateProps(empty, onEmptyStatePress)}
      rowHeight={145}
      divided
    />
  );
}
