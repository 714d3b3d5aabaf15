/*
 * Connects the gateway's instruments to a price subscription and picks the rows of one of two
 * designs. The subscription hook returns the callback that the list calls when its visible rows
 * change, so scrolling decides which prices are streamed. Both designs get the same base props and
 * share the provider for the favourite stars.
 */
import { useFlag } from '../../data/flags/useFlag';
import { type ListedInstrumentWithPrice } from '../../data/instruments/fetchInstrumentPages';
import { lazyScreen } from '../../screen-kit/navigation/lazyScreen';
import { FavouriteStarsProvider } from '../rows/FavouriteStarsProvider';
import { SwipeableLegendListItem } from '../rows/SwipeableLegendListItem';
import { InstrumentList, type PagedListProps } from './InstrumentList';
import { type AssetClassListProps } from './InstrumentListProps';
import { useViewableInstrumentsSubscription } from './useViewableInstrumentsSubscription';

export interface ListProps
  extends
    PagedListProps<ListedInstrumentWithPrice>,
    Pick<AssetClassListProps, 'onInstrumentRatePress' | 'ListRateComponent' | 'hasCards'> {
  isFavouritesList?: boolean;
}

/**
 * Passing a function with a dynamic import leaves it to `lazyScreen` when to load the older
 * design.
 */
const VintageInstrumentList = lazyScreen(async () => (await import('./VintageInstrumentList')).VintageInstrumentList);

/** Instrument list backed by the gateway. Streams prices only for the visible rows. */
export function List({ onInstrumentRatePress, ListRateComponent, hasCards, isFavouritesList, ...list }: ListProps) {
  const { onViewableItemsChanged } = useViewableInstrumentsSubscription(list.data, getInstrumentId, {
    key: 'INSTUMENTS_LIST',
    includeDailyChanges: true,
    includeLastPrice: true,
    initialLength: 10,
  });
  // `list` is spread first, so it can't replace the key function or the subscription's callback.
  const rows = { ...list, getKey: getInstrumentId, onViewableItemsChanged };
  // Read on each render, as hooks can't be conditional. `hasCards` takes precedence if it is set,
  // so `false` selects the older design even if the flag is on.
  const isCurrentHome = useFlag('currentHome');
  return (
    <FavouriteStarsProvider>
      {(hasCards ?? isCurrentHome) ? (
        <InstrumentList
          {...rows}
          renderItem={({ item }) => (
            <SwipeableLegendListItem
              data={item}
              onInstrumentRatePress={onInstrumentRatePress}
              isFavouritesList={isFavouritesList}
            />
          )}
        />
      ) : (
        <VintageInstrumentList
          {...rows}
          ListRateComponent={ListRateComponent}
          onInstrumentRatePress={onInstrumentRatePress}
        />
      )}
    </FavouriteStarsProvider>
  );
}

const getInstrumentId = ({ instrument }: ListedInstrumentWithPrice) => instrument.id;
