import { Pressable, StyleSheet, View } from 'react-native';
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
import { FavoriteStar } from '../rows/FavoriteStar';

export interface WatchlistItemProps {
  id: string;
  displayName: string;
  ticker: string;
  description: string;
  /** The kind of instrument. */
  tag: string;
  icon?: IconName;
  isFavorite: boolean;
  onToggleFavorite: (id: string) => void;
  /** Takes the row along with the finger. */
  drag: () => void;
}

/** A row of the list in which the user sorts the favourites. */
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
}: WatchlistItemProps) {
  const hasIcon = useFlag('currentDesign');
  const { backgroundSecondary } = useTheme().colors;
  return (
    <View style={styles.row}>
      <Pressable role="button" aria-label={displayName} hitSlop={10} onPressIn={drag}>
        <Icon name={IconName.Drag} size={24} />
      </Pressable>
      {hasIcon && (
        <View style={[styles.icon, { backgroundColor: backgroundSecondary }]}>
          <Icon name={icon} size={IconSize.Medium} />
        </View>
      )}
      <View style={styles.texts}>
        <View style={styles.title}>
          <Text size={TextSize.size15} weight={TextWeight.SemiBold} numberOfLines={1}>
            {displayName}
          </Text>
          <Text size={TextSize.size14} variant={TextVariant.Secondary} numberOfLines={1} style={styles.ticker}>
            {`• ${ticker}`}
          </Text>
          {!!tag && <Badge label={tag} size={BadgeSize.Small} />}
        </View>
        <Text size={TextSize.size12} variant={TextVariant.Secondary} numberOfLines={1}>
          {description}
        </Text>
      </View>
      <FavoriteStar name={displayName} isFavourite={isFavorite} onPress={() => onToggleFavorite(id)} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 1.5 * GridBasis,
    paddingHorizontal: 2 * GridBasis,
  },
  icon: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, minWidth: 0 },
  title: { gap: GridBasis / 2, flexDirection: 'row', alignItems: 'center' },
  ticker: { flex: 1 },
});
