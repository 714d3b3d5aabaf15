/*
 * Renders a row of fixed height with an icon, a title and a chevron, and passes the title to the
 * handler when pressed.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Color, GridBasis, Icon, IconName, Text, TextSize } from '~/design-system';

type Props = { title: string; iconName: IconName; onPress: (title: string) => void };

export const TrendingItem = ({ title, iconName, onPress }: Props) => (
  <Pressable
    role="button"
    onPress={() => onPress(title)}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <Icon name={iconName} size={30} color={Color.greyBlue400} />
    <Text size={TextSize.size15} numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    <Icon name={IconName.ChevronRight} size={24} />
  </Pressable>
);

/**
 * The title takes up the remaining width, which keeps the chevron at the right edge and cuts a
 * long title off after one line.
 */
const styles = StyleSheet.create({
  row: { height: 56, flexDirection: 'row', alignItems: 'center', gap: GridBasis, paddingHorizontal: 2 * GridBasis },
  title: { flex: 1 },
  pressed: { opacity: 0.4 },
});
