import { useState } from 'react';
import { type InstrumentRateProps } from '../rate/InstrumentRateProps';
import { ListItem, type ListItemProps } from './ListItem';
import { SwipeableFavouriteRow, type SwipeableFavouriteRowProps } from './SwipeableFavouriteRow';

/** An instrument in a list of the older design, with its star behind it. The one in sight then stays out. */
export function SwipeableListItem({
  onInstrumentRatePress,
  ListRateComponent,
  ...swipe
}: Omit<SwipeableFavouriteRowProps, 'onDragStart'> & ListItemProps) {
  // Made once: another component would be another row.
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
