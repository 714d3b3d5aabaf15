/*
 * Draws one menu row with an icon badge, a title and an optional note. Whether `onPress` is given
 * decides everything else: without it the row can't be pressed, is announced as disabled, uses the
 * secondary colour and has no chevron.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import {
  GridBasis,
  Icon,
  type IconName,
  IconName as Icons,
  Text,
  TextSize,
  TextVariant,
  TextWeight,
  useTheme,
} from '~/design-system';

/**
 * The height is fixed, so the title is limited to one line and has to share the space with the
 * note.
 */
const LABS_CARD_ROW_HEIGHT = 64;

type Props = {
  title: string;
  icon: IconName;
  /** If omitted, the card is disabled. */
  onPress?: () => void;
  /**
   * Shown in small text below the title, for example to say why the card is disabled.
   */
  note?: string;
};

export function LabsCard({ title, icon, onPress, note }: Props) {
  const { backgroundSecondary, fontPrimary, fontSecondary } = useTheme().colors;
  const color = onPress ? fontPrimary : fontSecondary;
  return (
    <Pressable
      role="button"
      disabled={!onPress}
      aria-disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={[styles.badge, { backgroundColor: backgroundSecondary }]}>
        <Icon name={icon} color={color} />
      </View>
      <View style={styles.labels}>
        <Text
          size={TextSize.size15}
          weight={TextWeight.Medium}
          variant={onPress ? TextVariant.Primary : TextVariant.Secondary}
          numberOfLines={1}
        >
          {title}
        </Text>
        {note && (
          <Text size={TextSize.size12} variant={TextVariant.Secondary}>
            {note}
          </Text>
        )}
      </View>
      {onPress && <Icon name={Icons.ChevronRight} color={fontPrimary} />}
    </Pressable>
  );
}

/**
 * The badge's radius is half its width of 40, which makes it a circle. `flex: 1` lets the labels
 * take the remaining width, which pushes the chevron to the right edge.
 */
const styles = StyleSheet.create({
  row: {
    height: LABS_CARD_ROW_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 2 * GridBasis,
  },
  pressed: { opacity: 0.4 },
  badge: {
    width: 40,
    height: 40,
    marginRight: 12,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  labels: { flex: 1 },
});
