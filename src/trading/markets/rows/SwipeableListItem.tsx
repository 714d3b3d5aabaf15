import { useState } from 'react';
import { type InstrumentRateProps } from '../rate/InstrumentRateProps';
import { ListItem, type ListItemProps } from './ListItem';
import { SwipeableFavouriteRow, type SwipeableFavouriteRowProps } from './SwipeableFavouriteRow';

/**
 * List row in the older design. Reveals a star when swiped left. The other star, which is always visible, looks
 * inactive even for favourites.
 */
export function SwipeableListItem({
  onInstrumentRatePress,
  ListRateComponent,
  ...swipe
}: Omit<SwipeableFavouriteRowProps, 'onDragStart'> & ListItemProps) {
  // Created once, because a new component type would remount the row.
  const [RateWithInactiveStar] = useState(() => (props: InstrumentRateProps) => (
    <ListRateComponent {...props} isFavourite={false} />
  ));
  return (
    <SwipeableFavouriteRow {...swipe}>
      {() => (
        <ListItem
          data={swipe.data}
          ListRateComponent={RateWithInactiveStar}
          onInstrumentRatePress={onInstrumentRatePress}
        />
      )}
    </SwipeableFavouriteRow>
  );
}
