/*
 * Renders a GraphQL list source and keeps prices current for the rows on screen. The list reports
 * which rows are viewable, and their symbols are debounced and passed to the price update hook. A
 * failure without rows replaces the list with an error, while a failure with rows is shown at the
 * end of the list.
 */
import { type ComponentType } from 'react';
import { useBooksUpdate } from '../../data/graphql/hooks';
import { useDebouncedKeys } from '../../data/graphql/useDebouncedKeys';
import { type ListSource } from '../../data/queryCache/ListSource';
import { InstrumentRate } from '../rate/InstrumentRate';
import { type InstrumentRateProps } from '../rate/InstrumentRateProps';
import { type LegacyInstrument } from '../rows/LegacyInstrument';
import { LegacyListItem } from '../rows/LegacyListItem';
import { LegacyFavouriteStarsProvider } from '../rows/FavouriteStarsProvider';
import { InstrumentList, type PagedListProps } from './InstrumentList';
import { type OpenTicket } from './InstrumentListProps';
import { ListLoadError } from './ListLoadError';
import { RowDivider } from './RowDivider';
import { useViewableRows } from './useViewableRows';

export type LegacyListProps = Pick<
  PagedListProps<LegacyInstrument>,
  'ListEmptyComponent' | 'ListFooterComponent' | 'refreshControl'
> & {
  source: ListSource<LegacyInstrument>;
  onInstrumentRatePress: OpenTicket;
  /** Defaults to the row for margin accounts. */
  ListRateComponent?: ComponentType<InstrumentRateProps>;
};

/**
 * Scrolling changes the visible rows quickly, so price updates wait until the set has settled.
 */
const VISIBLE_ROWS_DEBOUNCE_MS = 200;

/**
 * Shared, so that the hook below gets the same reference on each render while there are no rows.
 */
const noInstruments: readonly LegacyInstrument[] = [];

/**
 * Instrument list backed by the GraphQL service. Price updates for the visible rows are written to the GraphQL client's
 * cache.
 */
export function LegacyList({
  source,
  onInstrumentRatePress,
  ListRateComponent = InstrumentRate,
  ...list
}: LegacyListProps) {
  // `fetchMore` below is also the retry action. It loads the next page if there is one, and
  // otherwise reloads only after an error.
  const { rows = noInstruments, error, loading, hasMore, loadMore, reload } = source;
  const { viewable, onViewableItemsChanged } = useViewableRows(rows, 6);
  useBooksUpdate(useDebouncedKeys(viewable.map(getSymbol), VISIBLE_ROWS_DEBOUNCE_MS));

  // Checks `source.rows`, because the default for `rows` makes an unloaded list look like an empty
  // one. The hooks have to run before this early return.
  if (!source.rows) return error && !loading ? <ListLoadError onRetry={() => void reload()} /> : null;
  return (
    <LegacyFavouriteStarsProvider>
      <InstrumentList
        {...list}
        data={rows}
        isFetching={loading}
        hasNextPageError={Boolean(error)}
        fetchMore={() => (hasMore ? loadMore() : error && void reload())}
        getKey={getSymbol}
        onViewableItemsChanged={onViewableItemsChanged}
        ItemSeparatorComponent={RowDivider}
        renderItem={({ item }) => (
          <LegacyListItem
            data={item}
            ListRateComponent={ListRateComponent}
            onInstrumentRatePress={onInstrumentRatePress}
          />
        )}
      />
    </LegacyFavouriteStarsProvider>
  );
}

/**
 * Used as the row key and for price updates, so symbols have to be unique within a list.
 */
const getSymbol = ({ symbol }: LegacyInstrument) => symbol;
