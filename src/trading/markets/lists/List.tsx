import { FlashList, type FlashListProps } from '@shopify/flash-list';
import { type ComponentType, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '~/design-system';
import { type InstrumentWithPrice } from '../../data/instruments/fetchPages';
import { useColumnInset } from '../../screen-kit/device/Column';
import { type OpenTicket } from './InstrumentListProps';
import { RetryLine } from '../../screen-kit/navigation/RetryLine';
import { untransformed } from '../../screen-kit/live/flat';
import { StarsProvider } from '../rows/stars';
import { SwipeableLegendListItem } from '../rows/SwipeableLegendListItem';
import { tabOrder } from './tabOrder';
import { useQuickStart } from './useQuickStart';
import { useViewableInstrumentsSubscription, viewabilityConfig } from './useViewableInstrumentsSubscription';

export interface ListProps extends Pick<FlashListProps<InstrumentWithPrice>, 'refreshControl'> {
  data?: readonly InstrumentWithPrice[];
  fetchMore: () => void;
  /** A request is under way: the end of the list then asks for no further page. */
  isFetching?: boolean;
  /** The next page didn't come: the end of the list says so and asks again only when told to. */
  hasMoreFailed?: boolean;
  onInstrumentRatePress: OpenTicket;
  ListEmptyComponent?: ComponentType;
  ListFooterComponent?: ComponentType;
  isFavouritesList?: boolean;
}

/** Instruments with their live prices. Prices are streamed for the rows on the screen only. */
export function List({
  data,
  fetchMore,
  isFetching = false,
  hasMoreFailed = false,
  onInstrumentRatePress,
  isFavouritesList,
  ListEmptyComponent,
  ListFooterComponent,
  ...rest
}: ListProps) {
  const { onViewableItemsChanged } = useViewableInstrumentsSubscription(data, idOf, {
    key: 'INSTUMENTS_LIST',
    includeDailyChanges: true,
    includeLastPrice: true,
    initialLength: 10,
  });
  const inset = useColumnInset();
  const quickStart = useQuickStart();
  if (!data) return ListEmptyComponent ? <ListEmptyComponent /> : null;
  return (
    <StarsProvider>
      <InstrumentRateBackground>
        <FlashList
          {...rest}
          data={data as InstrumentWithPrice[]}
          keyExtractor={idOf}
          {...quickStart}
          overrideProps={{ ...quickStart.overrideProps, style: untransformed }}
          renderItem={({ item }) => (
            <SwipeableLegendListItem
              data={item}
              onInstrumentRatePress={onInstrumentRatePress}
              isFavouritesList={isFavouritesList}
            />
          )}
          ListHeaderComponent={Header}
          ListEmptyComponent={ListEmptyComponent}
          ListFooterComponent={hasMoreFailed && !isFetching ? <RetryLine onRetry={fetchMore} /> : ListFooterComponent}
          contentContainerStyle={{ paddingHorizontal: inset }}
          onEndReached={() => isFetching || hasMoreFailed || fetchMore()}
          onEndReachedThreshold={0.5}
          onViewableItemsChanged={onViewableItemsChanged}
          viewabilityConfig={viewabilityConfig}
          keyboardDismissMode="on-drag"
        />
      </InstrumentRateBackground>
    </StarsProvider>
  );
}

const idOf = ({ instrument }: InstrumentWithPrice) => instrument.id;

const Header = () => <View style={styles.header} />;

/** Fills its place with the colour behind the cards. */
export function InstrumentRateBackground({ children }: { children?: ReactNode }) {
  const { background } = useTheme().colors;
  return (
    <View {...tabOrder} style={[styles.background, { backgroundColor: background }]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ background: { flex: 1 }, header: { height: 8 } });
