import { useFlag } from '../../data/flags/useFlag';
import { type ListedWithPrice } from '../../data/instruments/fetchPages';
import { late } from '../../screen-kit/navigation/late';
import { StarsProvider } from '../rows/stars';
import { SwipeableLegendListItem } from '../rows/SwipeableLegendListItem';
import { InstrumentList, type PagedListProps } from './InstrumentList';
import { type AssetClassListProps } from './InstrumentListProps';
import { useViewableInstrumentsSubscription } from './useViewableInstrumentsSubscription';

export interface ListProps
  extends
    PagedListProps<ListedWithPrice>,
    Pick<AssetClassListProps, 'onInstrumentRatePress' | 'ListRateComponent' | 'hasCards'> {
  isFavouritesList?: boolean;
}

const VintageList = late(async () => (await import('./VintageList')).VintageList);

/** Instruments of the gateway with their live prices. Prices are streamed for the rows on the screen only. */
export function List({ onInstrumentRatePress, ListRateComponent, hasCards, isFavouritesList, ...list }: ListProps) {
  const { onViewableItemsChanged } = useViewableInstrumentsSubscription(list.data, idOf, {
    key: 'INSTUMENTS_LIST',
    includeDailyChanges: true,
    includeLastPrice: true,
    initialLength: 10,
  });
  const rows = { ...list, keyOf: idOf, onViewableItemsChanged };
  const isCurrentHome = useFlag('currentHome');
  return (
    <StarsProvider>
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
        <VintageList {...rows} ListRateComponent={ListRateComponent} onInstrumentRatePress={onInstrumentRatePress} />
      )}
    </StarsProvider>
  );
}

const idOf = ({ instrument }: ListedWithPrice) => instrument.id;
