/*
 * Puts a favourite star behind a list row and decides what happens to the row once the star is
 * pressed. The favourite state comes from useFavouriteStar; the sliding is left to SwipeableRow,
 * which is closed through a ref. The same toggle goes to the row's content as a labelled action,
 * so it can be used without swiping.
 */
import { type ReactElement, useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Color, GridBasis, Theme, useLocale, useTheme } from '~/design-system';
import { getPressedProps } from '~/platform/getPressedProps';
import { type ListedInstrumentWithPrice } from '../../data/instruments/fetchInstrumentPages';
import { displayBlock, staticPosition } from '../../screen-kit/live/webStyles';
import { FavoriteStar } from './FavoriteStar';
import { type InstrumentNameAreaProps } from './InstrumentNameArea';
import { useFavouriteStar } from './FavouriteStarsProvider';
import { SwipeableRow } from './SwipeableRow';
import { type SwipeableRowHandle, type SwipeableRowProps } from './SwipeableRowProps';

/**
 * Used twice: as the distance the row slides and, less 1, as the panel's width. The panel's right
 * margin makes up the difference: 79 + 1 = 80.
 */
const STAR_WIDTH = 80;

export type SwipeableFavouriteRowProps = Pick<SwipeableRowProps, 'onDragStart' | 'onSwipeStart' | 'onSwipeEnd'> & {
  data: ListedInstrumentWithPrice;
  /**
   * Whether the row is in the favourites list. There, a removed row stays open until the change has been saved, and
   * then fades out.
   */
  isFavouritesList?: boolean;
};

type Props = SwipeableFavouriteRowProps & {
  /** Called with the swipe action, so that the row can offer it to screen readers. */
  children: (action: InstrumentNameAreaProps['action']) => ReactElement;
};

/** List row that reveals a star when swiped left. */
export function SwipeableFavouriteRow({ data, isFavouritesList = false, children, ...swipe }: Props) {
  const { id, name } = data.instrument;
  // isFavourite picks the star's look and the action's label; isStored only decides when a row
  // leaves the favourites list.
  const { isFavourite, isStored, toggleStar } = useFavouriteStar(id);
  const { lang } = useLocale();
  const row = useRef<SwipeableRowHandle>(null);
  // Outside the favourites list the row closes at once. Inside it, the row is left open: it starts
  // to fade when isStored becomes false, and closing it first would hide the star while the change
  // is still being saved.
  const handleStarPress = () => {
    toggleStar();
    if (!isFavouritesList) row.current?.close();
  };
  // The key ties the swipe state to the instrument. If a list reuses this component for another
  // id, SwipeableRow is remounted and starts closed, instead of showing the new instrument half
  // open. The content's action runs toggleStar directly, since there is no open row to close.
  return (
    <View style={styles.item}>
      <SwipeableRow
        {...swipe}
        key={id}
        ref={row}
        isFadingOut={isFavouritesList && !isStored}
        actionWidth={STAR_WIDTH}
        action={<FavouriteSwipeAction name={name || id} isFavourite={isFavourite} onPress={handleStarPress} />}
      >
        {children({ label: lang(isFavourite ? 'remove_favourite' : 'add_favourite'), run: toggleStar })}
      </SwipeableRow>
    </View>
  );
}

type FavouriteSwipeActionProps = { name: string; isFavourite: boolean; onPress: () => void };

/**
 * The label stays the same in both states, as the pressed props carry whether the instrument is a
 * favourite. That way a screen reader doesn't hear the state twice.
 */
function FavouriteSwipeAction({ name, isFavourite, onPress }: FavouriteSwipeActionProps) {
  const { type } = useTheme();
  const { lang } = useLocale();
  const backgroundColor = type === Theme.Dark ? Color.yellow999 : Color.yellow100;
  return (
    <Pressable
      role="button"
      aria-label={`${name}: ${lang('favourites')}`}
      {...getPressedProps(isFavourite)}
      hitSlop={10}
      onPress={onPress}
      style={({ pressed }) => [styles.panel, { backgroundColor }, pressed && styles.pressed]}
    >
      <FavoriteStar isFavourite={isFavourite} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  item: { marginHorizontal: GridBasis, marginBottom: GridBasis, ...staticPosition, ...displayBlock },
  panel: {
    width: STAR_WIDTH - 1,
    // Keeps the focus outline inside the row, which clips overflow.
    outlineOffset: -2,
    marginVertical: 1,
    marginRight: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopRightRadius: 4,
    borderBottomRightRadius: 4,
    ...staticPosition,
  },
  pressed: { opacity: 0.7 },
});
