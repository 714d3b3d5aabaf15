import { useState } from 'react';
import { type InstrumentRateProps } from '../rate/InstrumentRateProps';
import { ListItem, type ListItemProps } from './ListItem';
import { StarSwipe, type StarSwipeProps } from './StarSwipe';

/** An instrument in a list of the older design, with its star behind it. The one in sight then stays out. */
export function SwipeableListItem({
  onInstrumentRatePress,
  ListRateComponent,
  ...swipe
}: Omit<StarSwipeProps, 'onDragStart'> & ListItemProps) {
  // Made once: another component would be another row.
  const [Unlit] = useState(() => (props: InstrumentRateProps) => <ListRateComponent {...props} isFavourite={false} />);
  return (
    <StarSwipe {...swipe}>
      {() => <ListItem data={swipe.data} ListRateComponent={Unlit} onInstrumentRatePress={onInstrumentRatePress} />}
    </StarSwipe>
  );
}
