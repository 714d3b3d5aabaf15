/*
 * Turns the loaded trades into list rows: they are filtered and sorted first and, if grouping is
 * on, then collected into cards by instrument. Any of these settings makes the list load all its
 * pages, because a partial list could give a wrong order or incomplete groups. Prices are
 * subscribed to by trade, even when the visible rows are groups.
 */
import { useEffect } from 'react';
import { type PortfolioTradeRow } from '../../data/portfolio/records';
import { type ListSource } from '../lists/ListSource';
import { type PortfolioListProps } from '../lists/PortfolioListProps';
import { ListShell } from '../lists/ListShell';
import { useEmptyStateProps, useNoFilterMatchesProps } from '../lists/useEmptyStateProps';
import { useRowPriceSubscription } from '../lists/useRowPriceSubscription';
import { useLoadAllRows } from '../lists/useLoadAllRows';
import { OpenPositionsFrame } from '../open-positions-card/OpenPositionsFrame';
import { useSortFilterStorage } from '../sort-filter/SortFilterStorageProvider';
import { useFilteredAndSortedItems } from '../sort-filter/useFilteredAndSortedItems';
import { GroupedInstrumentItem } from './GroupedInstrumentItem';
import { GroupByInstrumentSwitch } from './GroupByInstrumentSwitch';
import { groupTradesByInstrument, type InstrumentTradeGroup } from './groupTradesByInstrument';
import { Trade } from './Trade';

export type OpenTradesProps = PortfolioListProps & {
  onModifyTradePress: (tradeId: string) => void;
  onReduceTradePress: (tradeId: string) => void;
};
export type OpenTradesListProps = OpenTradesProps & { source: ListSource<PortfolioTradeRow> };

/**
 * The two kinds of row are told apart by the 'positions' key, so a trade record must not get a
 * field with that name.
 */
type Row = PortfolioTradeRow | (InstrumentTradeGroup & { id: string });

/**
 * A shared constant, because a new empty array in each render would look like changed data to
 * hooks that compare by reference.
 */
const emptyTrades: PortfolioTradeRow[] = [];

/** Open trades, sorted and filtered by the user, and listed individually or grouped by instrument. */
export function OpenTradesList({
  source,
  onEmptyStatePress,
  onModifyTradePress,
  onReduceTradePress,
}: OpenTradesListProps) {
  // Empty until the first load. The list shell still gets undefined rows then, so it can tell
  // loading from having no trades.
  const { rows: allTrades = emptyTrades } = source;
  const { getSortFilterState, isGrouped, setIsGrouped } = useSortFilterStorage();
  // Stops grouping when the user leaves the list.
  useEffect(() => () => setIsGrouped(false), [setIsGrouped]);
  const trades = useFilteredAndSortedItems(allTrades, 'open_positions');
  const sortFilterState = getSortFilterState('open_positions');
  const loadsAllRows = sortFilterState !== undefined || isGrouped;
  useLoadAllRows(source, loadsAllRows);

  // The prefix keeps the ids of groups apart from those of trades. The group for EURUSD gets the
  // id 'group EURUSD', and a group without an instrument id gets 'group undefined'.
  const rows: Row[] = isGrouped
    ? groupTradesByInstrument(trades).map((group) => ({ id: `group ${group.instrumentId}`, ...group }))
    : trades;
  // Takes the unfiltered trades. Visible groups are flattened before they are reported, so a
  // visible card with 3 trades counts as 3 visible trades.
  const setVisible = useRowPriceSubscription(allTrades, 'OPEN_TRADES', loadsAllRows);
  // Both empty states are prepared in each render, because hooks can't be called conditionally.
  // The unfiltered count picks one: 5 trades of which none match show the message about filters, 0
  // trades show this one.
  const noTrades = useEmptyStateProps(
    { primary: 'no_open_positions', secondary: 'no_open_positions_bottom' },
    onEmptyStatePress,
  );
  const noMatches = useNoFilterMatchesProps('open_positions');
  return (
    <ListShell
      // Remounts the list when the sort order or filters change, so that it starts at the top again.
      key={JSON.stringify(sortFilterState)}
      source={{ ...source, rows: source.rows && rows }}
      renderRow={(row, { selected, select }) =>
        'positions' in row ? (
          <GroupedInstrumentItem {...row} />
        ) : (
          <OpenPositionsFrame>
            <Trade
              item={row}
              buttonsVisible={selected}
              onSelectPosition={select}
              onModifyPress={onModifyTradePress}
              onReducePress={onReduceTradePress}
            />
          </OpenPositionsFrame>
        )
      }
      onVisibleRowsChange={(visible) =>
        setVisible(visible.flatMap((row) => ('positions' in row ? row.positions : row)))
      }
      empty={allTrades.length > 0 ? noMatches : noTrades}
      header={<GroupByInstrumentSwitch value={isGrouped} onChange={setIsGrouped} />}
    />
  );
}
