import { type ComponentType } from 'react';
import { useBooksUpdate } from '../../data/graphql/hooks';
import { useSeenKeys } from '../../data/graphql/useSeenKeys';
import { type ListSource } from '../../data/queryCache/ListSource';
import { InstrumentRate } from '../rate/InstrumentRate';
import { type InstrumentRateProps } from '../rate/InstrumentRateProps';
import { type LegacyInstrument } from '../rows/LegacyInstrument';
import { LegacyListItem } from '../rows/LegacyListItem';
import { LegacyStarsProvider } from '../rows/stars';
import { InstrumentList, type PagedListProps } from './InstrumentList';
import { type OpenTicket } from './InstrumentListProps';
import { ListFailed } from './ListFailed';
import { RowDivider } from './RowDivider';
import { useViewable } from './useViewable';

export type LegacyListProps = Pick<
  PagedListProps<LegacyInstrument>,
  'ListEmptyComponent' | 'ListFooterComponent' | 'refreshControl'
> & {
  source: ListSource<LegacyInstrument>;
  onInstrumentRatePress: OpenTicket;
  /** Draws a row; by default that of margin accounts. */
  ListRateComponent?: ComponentType<InstrumentRateProps>;
};

const SETTLED_MS = 200;

const none: readonly LegacyInstrument[] = [];

/** Instruments of the GraphQL service. The prices of the rows on the screen reach them through the client's cache. */
export function LegacyList({
  source,
  onInstrumentRatePress,
  ListRateComponent = InstrumentRate,
  ...list
}: LegacyListProps) {
  const { rows = none, error, loading, hasMore, loadMore, reload } = source;
  const { viewable, onViewableItemsChanged } = useViewable(rows, 6);
  useBooksUpdate(useSeenKeys(viewable.map(symbolOf), SETTLED_MS));

  if (!source.rows) return error && !loading ? <ListFailed onRetry={() => void reload()} /> : null;
  return (
    <LegacyStarsProvider>
      <InstrumentList
        {...list}
        data={rows}
        isFetching={loading}
        hasMoreFailed={Boolean(error)}
        fetchMore={() => (hasMore ? loadMore() : error && void reload())}
        keyOf={symbolOf}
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
    </LegacyStarsProvider>
  );
}

const symbolOf = ({ symbol }: LegacyInstrument) => symbol;
