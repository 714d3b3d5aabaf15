import { memo, useRef } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { Color, GridBasis, Theme, useLocale, useTheme } from '~/design-system';
import { flat, stacked } from '../../screen-kit/live/flat';
import { FavoriteStar } from './FavoriteStar';
import { LegendListItem, type LegendListItemProps } from './LegendListItem';
import { useStar } from './stars';
import { SwipeRow } from './SwipeRow';
import { type SwipeRowHandle } from './SwipeRowProps';

const STAR_WIDTH = 80;

export interface SwipeableLegendListItemProps extends LegendListItemProps {
  onSwipeStart?: () => void;
  onSwipeEnd?: () => void;
  /** In the list of favourites itself a removed row stays open, its star out, until the change is stored; then it fades. */
  isFavouritesList?: boolean;
}

/** An instrument in a list; behind it, for a swipe to the left, lies its star. */
export const SwipeableLegendListItem = memo(function SwipeableLegendListItem({
  data,
  onInstrumentRatePress,
  onSwipeStart,
  onSwipeEnd,
  isFavouritesList = false,
}: SwipeableLegendListItemProps) {
  const { id, name } = data.instrument;
  const { isFavourite, isStored, toggleStar } = useStar(id);
  const { lang } = useLocale();
  const row = useRef<SwipeRowHandle>(null);
  const press = () => {
    toggleStar();
    if (!isFavouritesList) row.current?.close();
  };
  return (
    <View style={styles.item}>
      <SwipeRow
        key={id}
        ref={row}
        isLeaving={isFavouritesList && !isStored}
        actionWidth={STAR_WIDTH}
        action={<StarPanel name={name || id} isFavourite={isFavourite} onPress={press} />}
        onDragStart={Keyboard.dismiss}
        onSwipeStart={onSwipeStart}
        onSwipeEnd={onSwipeEnd}
      >
        <LegendListItem
          data={data}
          onInstrumentRatePress={onInstrumentRatePress}
          swipeAction={{ label: lang(isFavourite ? 'remove_favourite' : 'add_favourite'), run: toggleStar }}
        />
      </SwipeRow>
    </View>
  );
});

type StarPanelProps = { name: string; isFavourite: boolean; onPress: () => void };

function StarPanel({ name, isFavourite, onPress }: StarPanelProps) {
  const { type } = useTheme();
  const { lang } = useLocale();
  const backgroundColor = type === Theme.Dark ? Color.yellow999 : Color.yellow100;
  return (
    <Pressable
      role="button"
      aria-label={`${name}: ${lang('favourites')}`}
      aria-pressed={isFavourite}
      hitSlop={10}
      onPress={onPress}
      style={({ pressed }) => [styles.panel, { backgroundColor }, pressed && styles.pressed]}
    >
      <FavoriteStar isFavourite={isFavourite} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  item: { marginHorizontal: GridBasis, marginBottom: GridBasis, ...flat, ...stacked },
  panel: {
    width: STAR_WIDTH - 1,
    // The row cuts off what lies outside it.
    outlineOffset: -2,
    marginVertical: 1,
    marginRight: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopRightRadius: 4,
    borderBottomRightRadius: 4,
    ...flat,
  },
  pressed: { opacity: 0.7 },
});
