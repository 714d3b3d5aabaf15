import { memo } from 'react';
import { Keyboard } from 'react-native';
import { LegendListItem, type LegendListItemProps } from './LegendListItem';
import { StarSwipe, type StarSwipeProps } from './StarSwipe';

export type SwipeableLegendListItemProps = Omit<StarSwipeProps, 'onDragStart'> &
  Pick<LegendListItemProps, 'onInstrumentRatePress'>;

/** An instrument in a list, with its star behind it. */
export const SwipeableLegendListItem = memo(function SwipeableLegendListItem({
  onInstrumentRatePress,
  ...swipe
}: SwipeableLegendListItemProps) {
  return (
    <StarSwipe {...swipe} onDragStart={Keyboard.dismiss}>
      {(action) => (
        <LegendListItem data={swipe.data} onInstrumentRatePress={onInstrumentRatePress} swipeAction={action} />
      )}
    </StarSwipe>
  );
});
