/*
 * Turns the state of an instrument query into one of three views: a loader, an error with a retry,
 * or a paged list. Loading is checked before the error, so a retry replaces the error message with
 * the loader. The list asks for more rows near its end, and the caller decides whether there is
 * another page.
 */
import { memo } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Divider, useTheme } from '~/design-system';
import { type InstrumentBase } from '../../data/instruments/instrumentStore';
import { useLoader } from '../../data/loader/loaders';
import { Loader } from '../../screen-kit/header/Loader';
import { InstrumentList } from '../lists/InstrumentList';
import { SearchEmptyState } from '../lists/SearchEmptyState';
import { RefreshControl } from '../lists/RefreshControl';
import { SomethingWentWrong } from '../lists/SomethingWentWrong';
import { FavouriteStarsProvider } from '../rows/FavouriteStarsProvider';
import { InstrumentBrowserListItemComponent } from './InstrumentBrowserListItemComponent';

export type InstrumentBrowserResultsListProps = {
  /** Search phrase with which `data` was requested. The list scrolls back to the top when it changes. */
  searchPhrase: string;
  data: readonly InstrumentBase[];
  isLoading: boolean;
  isError: boolean;
  isFetchingNextPage: boolean;
  onRefresh: () => Promise<unknown>;
  /**
   * May be called repeatedly. The results hook ignores calls while a page is loading or if there
   * is no next page.
   */
  onEndReached: () => void;
  /**
   * If it is missing, pressing a row does nothing.
   */
  onInstrumentPress?: (id: string, name: string) => void;
  /** Padding below the last row, in pixels. */
  contentInsetBottom: number;
};

export const InstrumentBrowserResultsList = memo(function InstrumentBrowserResultsList({
  searchPhrase,
  data,
  isLoading,
  isError,
  isFetchingNextPage,
  onRefresh,
  onEndReached,
  onInstrumentPress,
  contentInsetBottom,
}: InstrumentBrowserResultsListProps) {
  // Has to stay above the early returns, because React needs the same hooks in the same order on
  // every render.
  useLoader(isLoading);
  if (isLoading) return <Loader />;
  // Replaces the whole list even if `data` still holds rows, for example after the request for a
  // further page has failed.
  if (isError) return <SomethingWentWrong onRetry={() => void onRefresh()} />;
  // The key remounts the list, which resets its scroll position. The results hook changes the
  // phrase only when the new rows are there, so the old rows stay in place until then.
  return (
    <FavouriteStarsProvider>
      <InstrumentList
        key={searchPhrase}
        data={data}
        getKey={getInstrumentId}
        isFetching={isFetchingNextPage}
        fetchMore={onEndReached}
        endThreshold={0.3}
        insetBottom={contentInsetBottom}
        refreshControl={<RefreshControl onRefresh={onRefresh} />}
        ItemSeparatorComponent={Divider}
        ListEmptyComponent={SearchEmptyState}
        ListFooterComponent={isFetchingNextPage ? NextPageSpinner : undefined}
        renderItem={({ item }) => (
          <InstrumentBrowserListItemComponent {...item} onPress={() => onInstrumentPress?.(item.id, item.name)} />
        )}
      />
    </FavouriteStarsProvider>
  );
});

/**
 * The results hook removes rows with the same ID, so the IDs are unique as keys.
 */
const getInstrumentId = ({ id }: InstrumentBase) => id;

const NextPageSpinner = () => (
  <ActivityIndicator size="small" color={useTheme().colors.fontSecondary} style={styles.nextPage} />
);

const styles = StyleSheet.create({
  nextPage: { paddingVertical: 12 },
});
