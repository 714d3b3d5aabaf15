import { memo } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { Divider, useTheme } from '~/design-system';
import { type InstrumentBase } from '../../data/instruments/instrumentStore';
import { useLoader } from '../../data/loader/loaders';
import { Loader } from '../../screen-kit/header/Loader';
import { InstrumentList } from '../lists/InstrumentList';
import { NothingFound } from '../lists/NothingFound';
import { RefreshControl } from '../lists/RefreshControl';
import { WentWrong } from '../lists/WentWrong';
import { StarsProvider } from '../rows/stars';
import { InstrumentBrowserListItemComponent } from './InstrumentBrowserListItemComponent';

export type InstrumentBrowserResultsListProps = {
  /** The phrase that the rows were found by: those of another one are read from the top. */
  answerTo: string;
  data: readonly InstrumentBase[];
  isLoading: boolean;
  isError: boolean;
  isFetchingNextPage: boolean;
  onRefresh: () => Promise<unknown>;
  onEndReached: () => void;
  onInstrumentPress?: (id: string, name: string) => void;
  /** In pixels. */
  contentInsetBottom: number;
};

/** The instruments of a list or a search, each with its star. */
export const InstrumentBrowserResultsList = memo(function InstrumentBrowserResultsList({
  answerTo,
  data,
  isLoading,
  isError,
  isFetchingNextPage,
  onRefresh,
  onEndReached,
  onInstrumentPress,
  contentInsetBottom,
}: InstrumentBrowserResultsListProps) {
  useLoader(isLoading);
  if (isLoading) return <Loader />;
  if (isError) return <WentWrong onRetry={() => void onRefresh()} />;
  return (
    <StarsProvider>
      <InstrumentList
        key={answerTo}
        data={data}
        keyOf={idOf}
        isFetching={isFetchingNextPage}
        fetchMore={onEndReached}
        endThreshold={0.3}
        insetBottom={contentInsetBottom}
        refreshControl={<RefreshControl onRefresh={onRefresh} />}
        ItemSeparatorComponent={Divider}
        ListEmptyComponent={NothingFound}
        ListFooterComponent={isFetchingNextPage ? NextPage : undefined}
        renderItem={({ item }) => (
          <InstrumentBrowserListItemComponent {...item} onPress={() => onInstrumentPress?.(item.id, item.name)} />
        )}
      />
    </StarsProvider>
  );
});

const idOf = ({ id }: InstrumentBase) => id;

const NextPage = () => (
  <ActivityIndicator size="small" color={useTheme().colors.fontSecondary} style={styles.nextPage} />
);

const styles = StyleSheet.create({
  nextPage: { paddingVertical: 12 },
});
