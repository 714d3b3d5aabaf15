/*
 * Lays out one row of the watchlist editor: drag handle, optional icon, labels and favourite star.
 * The row holds no state of its own. Touching the handle calls `drag`, and the later gesture,
 * keyboard and screen reader events go to the props in `handle`. Those are spread first, so the
 * row's own role, label and touch start props take precedence.
 */
import { type GestureResponderEvent, Platform, StyleSheet, View } from 'react-native';
import {
  Badge,
  BadgeSize,
  GridBasis,
  Icon,
  IconName,
  IconSize,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system';
import { useFlag } from '../../data/flags/useFlag';
import { useIsNarrowScreen } from '../../screen-kit/device/useIsNarrowScreen';
import { FavoriteStar } from '../rows/FavoriteStar';
import { type DragHandleProps } from './useDragToReorder';

export interface WatchlistItemProps {
  id: string;
  /**
   * If empty, `id` replaces it as the accessible name of the handle and the star.
   */
  displayName: string;
  ticker: string;
  description: string;
  /** Instrument category. */
  tag: string;
  /**
   * Falls back to an hourglass.
   */
  icon?: IconName;
  isFavorite: boolean;
  onToggleFavorite: (id: string) => void;
  /** Starts dragging the row. Called when the handle is touched. */
  drag: (touch: GestureResponderEvent) => void;
  /** Handle props for moving the row by touch, with the keyboard or with a screen reader. */
  handle?: DragHandleProps;
}

/**
 * Dragging turns pixel offsets into row indexes, so each row must have exactly this height, plus
 * the separator. Content that needs more space requires a larger value here, not a flexible
 * height.
 */
export const WATCHLIST_ITEM_HEIGHT = 64;

/** Draggable row in the watchlist editor. */
export function WatchlistItem({
  id,
  displayName,
  ticker,
  description,
  tag,
  icon = IconName.Hourglass,
  isFavorite,
  onToggleFavorite,
  drag,
  handle,
}: WatchlistItemProps) {
  const isNarrow = useIsNarrowScreen();
  // Narrow screens leave out the icon to give the labels more room.
  const hasIcon = useFlag('currentDesign') && !isNarrow;
  const { backgroundSecondary } = useTheme().colors;
  return (
    <View style={styles.row}>
      <View
        {...handle}
        role="button"
        aria-label={displayName || id}
        accessible
        tabIndex={0}
        hitSlop={10}
        onStartShouldSetResponder={shouldSetResponder}
        onResponderGrant={drag}
        style={styles.handle}
      >
        <Icon name={IconName.Drag} size={24} />
      </View>
      {hasIcon && (
        <View style={[styles.icon, { backgroundColor: backgroundSecondary }]}>
          <Icon name={icon} size={IconSize.Medium} />
        </View>
      )}
      <View style={styles.labels}>
        <View style={styles.title}>
          <Text {...singleLineProps} size={TextSize.size15} weight={TextWeight.SemiBold} style={styles.name}>
            {displayName}
          </Text>
          <Text {...singleLineProps} size={TextSize.size14} variant={TextVariant.Secondary} style={styles.ticker}>
            {`• ${ticker}`}
          </Text>
          {!!tag && <Badge label={tag} size={BadgeSize.Small} />}
        </View>
        <Text {...singleLineProps} size={TextSize.size12} variant={TextVariant.Secondary}>
          {description}
        </Text>
      </View>
      <FavoriteStar name={displayName || id} isFavourite={isFavorite} onPress={() => onToggleFavorite(id)} />
    </View>
  );
}

/**
 * Claims the touch as soon as it starts. React Native then calls `onResponderGrant`, which begins
 * the drag, and sends the following moves to the same handle.
 */
const shouldSetResponder = () => true;

/** Limits font scaling, because all draggable rows have the same height. */
const singleLineProps = { numberOfLines: 1, maxFontSizeMultiplier: 1.4 };

/**
 * The handle's negative margin cancels its padding: a 24 pixel icon gets a 44 pixel box but still
 * takes up 24 pixels in the row. In the title, a long name shrinks, and the ticker fills the
 * remaining width, which pushes the badge to the end.
 */
const styles = StyleSheet.create({
  row: {
    height: WATCHLIST_ITEM_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1.5 * GridBasis,
    paddingHorizontal: 2 * GridBasis,
  },
  handle: {
    padding: 10,
    margin: -10,
    // Prevents scrolling and text selection during a drag.
    ...Platform.select({ web: { cursor: 'grab', touchAction: 'none', userSelect: 'none' } as object }),
  },
  icon: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  labels: { flex: 1, minWidth: 0 },
  title: { gap: GridBasis / 2, flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1 },
  ticker: { flex: 1 },
});
