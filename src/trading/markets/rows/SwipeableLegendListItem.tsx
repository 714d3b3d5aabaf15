/*
 * Combines the swipeable favourite row with LegendListItem, passing the swipe action from the
 * first to the second.
 */
import { memo } from 'react';
import { Keyboard } from 'react-native';
import { LegendListItem, type LegendListItemProps } from './LegendListItem';
import { SwipeableFavouriteRow, type SwipeableFavouriteRowProps } from './SwipeableFavouriteRow';

/**
 * onDragStart is left out because the row sets it itself, to dismiss the keyboard.
 */
export type SwipeableLegendListItemProps = Omit<SwipeableFavouriteRowProps, 'onDragStart'> &
  Pick<LegendListItemProps, 'onInstrumentRatePress'>;

/** List row in the current design. Reveals a star when swiped left. */
export const SwipeableLegendListItem = memo(function SwipeableLegendListItem({
  onInstrumentRatePress,
  ...swipe
}: SwipeableLegendListItemProps) {
  // memo compares props shallowly, so callers need to pass stable callbacks and data to avoid
  // renders.
  return (
    <SwipeableFavouriteRow {...swipe} onDragStart={Keyboard.dismiss}>
      {(action) => (
        <LegendListItem data={swipe.data} onInstrumentRatePress={onInstrumentRatePress} swipeAction={action} />
      )}
    </SwipeableFavouriteRow>
  );
});
