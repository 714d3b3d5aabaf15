import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { type ComponentType, type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { tabOrderListProps, useContentColumnInset, useTheme } from '~/design-system';
import { useFlag } from '../../data/flags/useFlag';
import { noTransform } from '../../screen-kit/live/webStyles';
import { LoadFailedBanner } from '../../screen-kit/navigation/LoadFailedBanner';
import { useLoadMoreOnEndReached } from './useLoadMoreOnEndReached';
import { useFastInitialRenderProps } from './useFastInitialRenderProps';
import { viewabilityConfig } from './useViewableRows';

/** What a list of instruments needs, wherever its rows come from. */
export interface PagedListProps<Row> extends Pick<FlashListProps<Row>, 'refreshControl'> {
  data?: readonly Row[];
  fetchMore: () => void;
  /** A request is under way: the next page waits for its end. */
  isFetching?: boolean;
  /** The next page didn't come: the end of the list says so and asks again only when told to. */
  hasNextPageError?: boolean;
  ListEmptyComponent?: ComponentType;
  ListFooterComponent?: ComponentType;
}

type Props<Row> = PagedListProps<Row> &
  Required<Pick<FlashListProps<Row>, 'renderItem'>> &
  Pick<FlashListProps<Row>, 'onViewableItemsChanged'> & {
    getKey: (row: Row) => string;
    ItemSeparatorComponent?: ComponentType;
    /** How near the end the next page is asked for, in lengths of what is seen. */
    endThreshold?: number;
    /** Room below the last row, in pixels. */
    insetBottom?: number;
  };

/** Instruments below each other, of either back end and in either design. It is handed its row and who hears what is seen. */
export function InstrumentList<Row>({
  data,
  getKey,
  fetchMore,
  isFetching = false,
  hasNextPageError = false,
  endThreshold = 0.5,
  insetBottom,
  ListEmptyComponent,
  ListFooterComponent,
  ...rest
}: Props<Row>) {
  const inset = useContentColumnInset();
  const initialRenderProps = useFastInitialRenderProps();
  const last = data?.at(-1);
  const handleEndReached = useLoadMoreOnEndReached(last && getKey(last), isFetching || hasNextPageError, fetchMore);
  if (!data) return ListEmptyComponent ? <ListEmptyComponent /> : null;
  return (
    <InstrumentRateBackground>
      <FlashList
        {...rest}
        data={data as Row[]}
        keyExtractor={getKey}
        {...initialRenderProps}
        overrideProps={{ ...initialRenderProps.overrideProps, style: noTransform }}
        ListHeaderComponent={Header}
        ListEmptyComponent={ListEmptyComponent}
        ListFooterComponent={
          hasNextPageError && !isFetching ? <LoadFailedBanner onRetry={fetchMore} /> : ListFooterComponent
        }
        contentContainerStyle={{ paddingHorizontal: inset, paddingBottom: insetBottom }}
        maintainVisibleContentPosition={maintainVisibleContentPosition}
        onEndReached={handleEndReached}
        onEndReachedThreshold={endThreshold}
        viewabilityConfig={viewabilityConfig}
        keyboardDismissMode={keyboardDismissMode}
        keyboardShouldPersistTaps="handled"
      />
    </InstrumentRateBackground>
  );
}

/** Else what the user has put on top would wait above the screen. */
const maintainVisibleContentPosition = { disabled: true };

/** In a browser the field above would lose the focus when what is typed shortens a list that was scrolled. */
const keyboardDismissMode = Platform.OS === 'web' ? 'none' : 'on-drag';

const Header = () => <View style={styles.header} />;

/** Fills its place with the colour behind the cards; the older rows have none. */
export function InstrumentRateBackground({ children }: { children?: ReactNode }) {
  const { background, backgroundPrimary } = useTheme().colors;
  const hasCards = useFlag('currentHome');
  return (
    <View
      {...tabOrderListProps}
      style={[styles.background, { backgroundColor: hasCards ? background : backgroundPrimary }]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ background: { flex: 1 }, header: { height: 8 } });
