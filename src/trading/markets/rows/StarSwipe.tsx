import { type ReactElement, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Color, GridBasis, Theme, useLocale, useTheme } from '~/design-system';
import { pressedState } from '~/platform/pressedState';
import { type ListedWithPrice } from '../../data/instruments/fetchPages';
import { flat, stacked } from '../../screen-kit/live/flat';
import { FavoriteStar } from './FavoriteStar';
import { type NameAreaProps } from './NameArea';
import { useStar } from './stars';
import { SwipeRow } from './SwipeRow';
import { type SwipeRowHandle, type SwipeRowProps } from './SwipeRowProps';

const STAR_WIDTH = 80;

export type StarSwipeProps = Pick<SwipeRowProps, 'onDragStart' | 'onSwipeStart' | 'onSwipeEnd'> & {
  data: ListedWithPrice;
  /** In the list of favourites itself a removed row stays open, its star out, until the change is stored; then it fades. */
  isFavouritesList?: boolean;
};

type Props = StarSwipeProps & {
  /** Gets what the swipe offers, for those who can't swipe. */
  children: (action: NameAreaProps['action']) => ReactElement;
};

/** A row of a list; behind it, for a swipe to the left, lies its star. */
export function StarSwipe({ data, isFavouritesList = false, children, ...swipe }: Props) {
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
        {...swipe}
        key={id}
        ref={row}
        isLeaving={isFavouritesList && !isStored}
        actionWidth={STAR_WIDTH}
        action={<StarPanel name={name || id} isFavourite={isFavourite} onPress={press} />}
      >
        {children({ label: lang(isFavourite ? 'remove_favourite' : 'add_favourite'), run: toggleStar })}
      </SwipeRow>
    </View>
  );
}

type StarPanelProps = { name: string; isFavourite: boolean; onPress: () => void };

function StarPanel({ name, isFavourite, onPress }: StarPanelProps) {
  const { type } = useTheme();
  const { lang } = useLocale();
  const backgroundColor = type === Theme.Dark ? Color.yellow999 : Color.yellow100;
  return (
    <Pressable
      role="button"
      aria-label={`${name}: ${lang('favourites')}`}
      {...pressedState(isFavourite)}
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
