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

/** Props shared by the instrument lists for all data sources. */
export interface PagedListProps<Row> extends Pick<FlashListProps<Row>, 'refreshControl'> {
  data?: readonly Row[];
  fetchMore: () => void;
  /** Whether a request is in flight. The next page isn't requested until it has finished. */
  isFetching?: boolean;
  /**
   * Whether the next page failed to load. Shows a retry button at the end of the list and disables automatic retries.
   */
  hasNextPageError?: boolean;
  ListEmptyComponent?: ComponentType;
  ListFooterComponent?: ComponentType;
}

type Props<Row> = PagedListProps<Row> &
  Required<Pick<FlashListProps<Row>, 'renderItem'>> &
  Pick<FlashListProps<Row>, 'onViewableItemsChanged'> & {
    getKey: (row: Row) => string;
    ItemSeparatorComponent?: ComponentType;
    /**
     * Distance from the end that triggers loading the next page, as a multiple of the visible height. Defaults to 0.5.
     */
    endThreshold?: number;
    /** Padding below the last row, in pixels. */
    insetBottom?: number;
  };

/** Instrument list for both back ends and both designs. Callers render the rows. */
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

/** Disabled, because instruments that the user has moved to the top would otherwise be added above the visible area. */
const maintainVisibleContentPosition = { disabled: true };

/** In browsers, "on-drag" would blur the search field when typing shortens a scrolled list. */
const keyboardDismissMode = Platform.OS === 'web' ? 'none' : 'on-drag';

const Header = () => <View style={styles.header} />;

/** Fills the available space with the list's background colour, which depends on the design. */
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
